/** One cover a page: it takes every tap while something must not be touched, and shows its ring if that lasts. */
const cover = document.createElement("div");
cover.className = "loading-cover";
cover.setAttribute("role", "status");
cover.setAttribute("aria-label", "Загрузка");

export function startLoading(): void {
  document.body.append(cover);
}

export function completeLoading(): void {
  cover.remove();
}
