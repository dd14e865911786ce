/**
 * English texts around the member code that a customer shows when using it.
 */
export const t = {
  page_name: "MEMBER CODE",
  title: "MEMBER CODE",
  back: "BACK",
  show_code: "Please show this code when using it",
};
