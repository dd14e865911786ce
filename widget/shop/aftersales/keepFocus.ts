/**
 * For `onMouseDown` of a button that sends a form. A field corrects itself when it loses the focus, which on some devices
 * is before the click: the form could not tell then that this tap has changed what it is about to send.
 */
export const keepFocus = (press: MouseEvent): void => press.preventDefault();
