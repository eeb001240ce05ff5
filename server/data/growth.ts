/** How comments or reactions come in: `total` of them within `span` seconds, the quicker the larger `haste`. */
export type Growth = {total: number; span: number; haste: number};

/** How many there are after some seconds. */
export const grownTo = ({total, span, haste}: Growth, age: number) =>
  age <= 0 ? 0 : Math.floor(total * Math.min(1, age / span) ** (1 / haste));

/** Seconds after which the one with this index came, the first being 0. */
export const timeOfOne = ({total, span, haste}: Growth, index: number) =>
  Math.ceil(span * ((index + 1) / total) ** haste);
