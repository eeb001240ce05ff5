import type * as phone from './backButton';

export const takeBackButton: typeof phone.takeBackButton = onBack => {
  const listen = (event: KeyboardEvent) => {
    // A key that ends the composing of a word belongs to the word.
    if (event.key === 'Escape' && !event.isComposing) onBack(true);
  };
  // Text fields keep their keys from everything around them.
  window.addEventListener('keydown', listen, true);
  return () => window.removeEventListener('keydown', listen, true);
};
