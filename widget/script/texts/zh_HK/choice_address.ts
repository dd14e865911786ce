/**
 * Traditional Chinese texts for choosing an address; can_also_add and address_num read as one
 * sentence around a number.
 */
export const t = {
  choice_address: "選擇地址",
  can_also_add: "您還可以新增",
  address_num: "個地址",
  default_address: "預設地址",
  choice: "選擇",
  add_address: "新增地址",
  address_null: "您暫時沒有已儲存的地址",
  administration: "管理",
};
