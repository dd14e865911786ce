/**
 * English texts for choosing a saved address; `can_also_add` and `address_num` leave room for a
 * number between them.
 */
export const t = {
  choice_address: "Select Address",
  can_also_add: "You can add",
  address_num: "more address(es)",
  default_address: "Default Address",
  choice: "SELECT",
  add_address: "ADD AN ADDRESS",
  address_null: "You have no saved addresses yet",
  administration: "MANAGE",
};
