/**
 * English texts for the member number; apart from `page_name` they equal those of `mem_card`.
 */
export const t = {
  page_name: "MEMBER NUMBER",
  title: "MEMBER CODE",
  back: "BACK",
  show_code: "Please show this code when using it",
};
