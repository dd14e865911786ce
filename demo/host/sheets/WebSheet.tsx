import { Sheet } from "./Sheet";

interface WebSheetProps {
  title: string;
  address: string;
  onClose: () => void;
}

/** Where the app would show a web page. The demo loads nothing from outside, and shows no query: it may hold a token. */
export function WebSheet({ title, address, onClose }: WebSheetProps) {
  return (
    <Sheet title={title || "Страница магазина"} onClose={onClose} whole>
      <p class="address">{address.replace(/[?#].*/s, "")}</p>
      <div class="empty">
        <p>Здесь приложение откроет веб-страницу. В демонстрации она не загружается.</p>
      </div>
    </Sheet>
  );
}
