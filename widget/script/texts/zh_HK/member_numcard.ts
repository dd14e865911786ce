/**
 * Traditional Chinese texts for a member code that is shown when used.
 */
export const t = {
  page_name: "會員編號",
  title: "會員碼",
  back: "返回",
  show_code: "使用時請出示此碼",
};
