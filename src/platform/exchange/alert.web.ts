/*
 * Builds a modal `dialog` element for each call and shows it over the page. Every button, and
 * Escape where there is a cancel button, ends in `choose`, which takes the element away and then
 * runs the button's `onPress`.
 */
import type * as phone from './alert';

const styles = {
  dialog:
    'max-width:300px;border:0;border-radius:14px;padding:20px;font:15px/1.4 system-ui;text-align:center;overflow-wrap:anywhere;color-scheme:light dark',
  row: 'display:flex;gap:8px;justify-content:center',
  button: 'flex:1;min-height:44px;border:0;border-radius:8px;font:inherit;cursor:pointer',
};

function make<T extends keyof HTMLElementTagNameMap>(tag: T, style: string, text = '') {
  const element = document.createElement(tag);
  element.style.cssText = style;
  element.textContent = text;
  return element;
}

let count = 0;

/** The browser's toolkit has no such dialog: this is one of the browser's own. */
export const showSystemAlert: typeof phone.showSystemAlert = (title, message, buttons) => {
  // The count gives each dialog ids of its own, so that two open at once are each read out with
  // their own title and text.
  const id = `system-alert-${++count}`;
  const dialog = make('dialog', styles.dialog);
  const heading = make('strong', '', title);
  const text = make('p', '', message);
  heading.id = `${id}-title`;
  text.id = `${id}-text`;
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-labelledby', heading.id);
  dialog.setAttribute('aria-describedby', text.id);

  const row = make('div', styles.row);
  const choose = (onPress?: () => void) => {
    // The dialog goes first, so that `onPress` may open the next one, or throw, without leaving
    // this one behind.
    dialog.remove();
    onPress?.();
  };
  for (const {text: label, onPress} of buttons) {
    const button = make('button', styles.button, label);
    button.onclick = () => choose(onPress);
    row.append(button);
  }
  // Escape is the cancel button; where there is none, the user has to choose.
  dialog.oncancel = event => {
    // Otherwise the browser would close the dialog by itself, even without a cancel button, and
    // leave its element in the page.
    event.preventDefault();
    const cancel = buttons.find(({style}) => style === 'cancel');
    if (cancel) choose(cancel.onPress);
  };

  dialog.append(heading, text, row);
  document.body.append(dialog);
  // `showModal` throws for an element that is not yet in the document.
  dialog.showModal();
};
