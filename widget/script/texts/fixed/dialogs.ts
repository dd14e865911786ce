/**
 * Labels for the buttons of dialogs, in capitals except for "OK".
 */
export const t = {
  ok: "OK",
  cancel: "ОТМЕНИТЬ",
  confirm: "ПОДТВЕРДИТЬ",
};
