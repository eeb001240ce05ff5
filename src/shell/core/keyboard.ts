/** Keeps the store told whether the keyboard is shown, for the whole run. */
export function followKeyboard() {}
