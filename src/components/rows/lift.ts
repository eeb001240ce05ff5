/** For what can be pressed in a card that can be dragged: a held one is lifted, not pressed. Phones see to that themselves. */
export const lift = () => {};
