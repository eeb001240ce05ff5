/** The present time as gestures count it, in milliseconds. */
export const now = () => {
  'worklet';
  return Date.now();
};

/** When the finger left whose gesture ends right now; a busy app learns of it late. */
export const liftTime = now;
