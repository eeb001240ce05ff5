type Style = Record<string, unknown>;

const axes = [
  {
    direction: 'row',
    sizes: ['width', 'minWidth', 'maxWidth'],
    sides: ['start', 'end', 'left', 'right'],
    paddings: [
      ['paddingStart', 'paddingLeft', 'paddingHorizontal', 'padding'],
      ['paddingEnd', 'paddingRight', 'paddingHorizontal', 'padding'],
    ],
  },
  {
    direction: 'column',
    sizes: ['height', 'minHeight', 'maxHeight'],
    sides: ['top', 'bottom'],
    paddings: [
      ['paddingTop', 'paddingVertical', 'padding'],
      ['paddingBottom', 'paddingVertical', 'padding'],
    ],
  },
];

const isPercent = (value: unknown) => typeof value === 'string' && value.endsWith('%');

/**
 * Says what phones lay out in another way than browsers. For a view that is placed absolutely they leave out its parent's
 * padding: its per cent mean less there, and without a side to stand at it lies over the padding.
 */
export function layoutFault(style: Style, around: Style): string | undefined {
  if (style.position !== 'absolute') return;
  for (const {direction, sizes, sides, paddings} of axes) {
    const [first, last] = paddings.map(
      names => names.map(name => around[name]).find(size => size != null) || 0,
    );
    if (!first && !last) continue;

    const part = [...sizes, ...sides].find(name => isPercent(style[name]));
    if (part) return `${part} ${style[part]} within padding`;

    if (sides.some(side => style[side] != null)) continue;
    const isMain = String(around.flexDirection ?? 'column').startsWith(direction);
    const place = isMain ? around.justifyContent : (style.alignSelf ?? around.alignItems);
    const isMoved = place === 'center' ? first !== last : place === 'flex-end' ? last : first;
    if (isMoved) return `neither ${sides.join(' nor ')} within padding`;
  }
}
