/*
 * Builds a modal dialog from a title, a message and buttons, and removes it when a button is
 * pressed. Its type is taken from the phone's function, so both keep the same signature.
 */
import type * as phone from './alert';

/** The browser's toolkit has no such dialog: this is one of the browser's own. */
export const showSystemAlert: typeof phone.showSystemAlert = (title, message, buttons) => {
  const dialog = document.createElement('dialog');
  dialog.setAttribute('aria-label', title);
  dialog.style.cssText =
    'max-width:300px;border:0;border-radius:14px;padding:20px;font:15px/1.4 system-ui;text-align:center;overflow-wrap:anywhere';
  const heading = document.createElement('strong');
  heading.textContent = title;
  const text = document.createElement('p');
  text.textContent = message;
  const row = document.createElement('div');
  row.style.cssText = 'display:flex;gap:8px;justify-content:center';
  for (const {text: label, onPress} of buttons) {
    const button = document.createElement('button');
    button.textContent = label;
    button.style.cssText = 'flex:1;min-height:44px;border:0;border-radius:8px;font:inherit;cursor:pointer';
    button.onclick = () => {
      // The dialog goes first, so it is already gone when the handler runs, even if that throws.
      dialog.remove();
      onPress?.();
    };
    row.append(button);
  }
  dialog.append(heading, text, row);
  document.body.append(dialog);
  // showModal() throws for an element outside the document, so the dialog is appended before.
  dialog.showModal();
};
