/** One grey block: its place inside the skeleton. */
export type Block = {x: number; y: number; width: number; height: number; radius: number; opacity?: number};

/** A laid out piece: what it takes, and its blocks. */
type Piece = {width: number; height: number; atStart?: boolean; blocks: Block[]};
/** Lays itself out in the width it is offered. */
type Layout = (available: number) => Piece;

/** Points, or a share of the offered width. */
type Width = number | `${number}%`;
/**
 * parseFloat stops at the percent sign, so '27%' of an offered 300 gives 81.
 */
const widthIn = (width: Width, available: number) =>
  typeof width === 'number' ? width : (available * parseFloat(width)) / 100;

/**
 * above and below are part of the height a block takes. With the usual 4 and 4, two stacked blocks
 * stand 8 apart.
 */
type BlockOptions = {radius?: number; atStart?: boolean; above?: number; below?: number};

/**
 * Nothing is measured until the returned function gets a width: block('50%', 10) offered 300 takes
 * 150 by 18, with its rectangle at y 4.
 */
const block =
  (width: Width, height: number, {radius = 8, atStart, above = 4, below = 4}: BlockOptions = {}): Layout =>
  available => {
    const taken = widthIn(width, available);
    return {
      width: taken,
      height: above + height + below,
      atStart,
      blocks: [{x: 0, y: above, width: taken, height, radius}],
    };
  };
const startBlock = (width: Width, height: number, options?: BlockOptions) =>
  block(width, height, {...options, atStart: true});
/**
 * The radius is twice what a circle needs; blocksToSvg caps it at half the side.
 */
const circle = (size: number) => block(size, size, {radius: size});

/**
 * Copies the blocks instead of changing them, as a piece's coordinates are relative to its own
 * corner until its parent places it.
 */
const moved = (blocks: Block[], x: number, y: number) =>
  blocks.map(each => ({...each, x: each.x + x, y: each.y + y}));

/** Pieces below each other, centred unless they stand at the start. */
const column =
  (children: Layout[], below = 0): Layout =>
  available => {
    // Grows by the full height of each piece, margins included, so the next one begins where the
    // last ended. A piece 150 wide in 300 is centred at x 75.
    let y = 0;
    const blocks = children.flatMap(child => {
      const piece = child(available);
      const placed = moved(piece.blocks, piece.atStart ? 0 : (available - piece.width) / 2, y);
      y += piece.height;
      return placed;
    });
    // Reports the whole offered width, whatever its children take, so a column inside another one
    // lands at x 0.
    return {width: available, height: y + below, blocks};
  };

/**
 * A negative above pulls the row up into the margin of what stands before it.
 */
type RowOptions = {
  /** The space between pieces; without it they are spread apart. */
  gap?: number;
  /** The last pieces that share the free width. */
  filling?: number;
  above?: number;
};

/** Pieces side by side, vertically centred. */
const row =
  (children: Layout[], {gap, filling = 0, above = 0}: RowOptions = {}): Layout =>
  available => {
    // These are offered the whole row, so their percentages refer to it and not to what their
    // neighbours leave.
    const fixed = children.slice(0, children.length - filling).map(child => child(available));
    const gaps = (gap ?? 0) * (children.length - 1);
    // The first row of newsCard in 300: 27% takes 81 and the gap 8, which leaves 211 for the
    // column. With filling 0 the second slice is empty, so the division by filling never runs.
    const free = available - gaps - fixed.reduce((sum, {width}) => sum + width, 0);
    const pieces = [...fixed, ...children.slice(fixed.length).map(child => child(free / filling))];
    const height = Math.max(...pieces.map(piece => piece.height));
    // Three blocks of 33% in 300 leave 3 points, hence 1.5 between them. The Math.max keeps a row
    // of one child from dividing by zero.
    const space = gap ?? free / Math.max(1, children.length - 1);
    let x = 0;
    const blocks = pieces.flatMap(piece => {
      const placed = moved(piece.blocks, x, above + (height - piece.height) / 2);
      x += piece.width + space;
      return placed;
    });
    return {width: available, height: above + height, blocks};
  };

/**
 * Repeats one layout function; each call makes fresh blocks, so the copies share nothing that
 * could be moved twice.
 */
const times = (count: number, layout: Layout): Layout => column(Array.from({length: count}, () => layout));

const newsCard = column(
  [
    row([block('27%', 80), column([block('100%', 55), startBlock(100, 10)])], {gap: 8, filling: 1}),
    row([block(120, 10), block(60, 10)]),
  ],
  8,
);

/**
 * The second row starts at -4, which cancels the lower margin of the row above. Its two '100%'
 * blocks share the free width evenly, as filling offers each of them half.
 */
const coinCardContent = column([
  row([circle(45), column([row([block(60, 20), block(160, 20)]), startBlock(100, 20, {above: 0})])], {
    gap: 8,
    filling: 1,
  }),
  row([block(45, 20), block('100%', 20), block('100%', 20)], {gap: 8, filling: 2, above: -4}),
]);

/** The card itself shines through at half strength, its blocks in full. */
const coinCard: Layout = available => {
  // Lays the content out 8 narrower and then moves it by 4 both ways, which leaves a rim of 4 on
  // each side. The card comes first in the list because an SVG paints in order and the blocks must
  // lie over it. The content is 77 high, so the card is 85 and the piece takes 93, with 8 left
  // before the next card.
  const {height, blocks} = coinCardContent(available - 8);
  const card = {x: 0, y: 0, width: available, height: height + 8, radius: 8, opacity: 0.5};
  return {width: available, height: card.height + 8, blocks: [card, ...moved(blocks, 4, 4)]};
};

const listRow = row([circle(40), block('100%', 40)], {gap: 8, filling: 1});
const author = (size: number, name: [number, number]) => row([circle(size), block(...name)], {gap: 8});

/**
 * Takes height but draws nothing, to push down what follows in a column.
 */
const space =
  (height: number): Layout =>
  () => ({width: 0, height, blocks: []});

type Top = {
  /** Begins below the screen's header, which lies over it. */
  belowHeader?: boolean;
  /**
   * Points added to the top, with or without the header.
   */
  more?: number;
};
/**
 * The layout is made from the height of the box first and only then offered a width.
 */
type Skeleton = Top & {layout: (height: number) => Layout};

/**
 * For skeletons that ignore the height of the box.
 */
const fixed = (layout: Layout, top: Top = {}): Skeleton => ({...top, layout: () => layout});

/**
 * The satisfies check keeps the exact keys, from which SkeletonType is made, so a new entry here
 * is at once a valid type.
 */
const skeletons = {
  news_list_slider: fixed(column([block('100%', 200), block('50%', 10), times(10, newsCard)])),
  news_list: fixed(times(10, newsCard)),
  selvar_main: fixed(
    column([
      row([block('33%', 24), block('33%', 24), block('33%', 24)]),
      startBlock('50%', 32),
      block('100%', 200),
      startBlock('50%', 32),
      block('100%', 100),
      startBlock('50%', 32),
      times(3, block('100%', 100)),
    ]),
    {belowHeader: true, more: 48},
  ),
  selvar_basic: fixed(times(15, listRow)),
  coin_prices: fixed(times(15, listRow)),
  selvar_posts: fixed(
    times(15, column([author(40, [120, 40]), block('100%', 40), block('100%', 120, {below: 16})])),
  ),
  article: {
    belowHeader: true,
    // The last block is as tall as the whole box, so the blocks reach past its lower edge at any
    // height.
    layout: height =>
      column([
        block('100%', 40),
        block('100%', 180),
        startBlock('40%', 40),
        startBlock('80%', 40),
        block('100%', 200),
        startBlock('40%', 40),
        startBlock('80%', 40),
        startBlock('100%', height),
      ]),
  },
  user_info: fixed(
    column([
      circle(120),
      startBlock('100%', 50),
      startBlock('100%', 200),
      startBlock('100%', 50),
      startBlock('100%', 200),
    ]),
    {belowHeader: true},
  ),
  coins_list: fixed(times(10, coinCard), {belowHeader: true, more: 106}),
  comments_list: fixed(
    column([
      startBlock('80%', 40, {below: 8}),
      block('100%', 40),
      startBlock('40%', 30, {above: 25, below: 25}),
      times(10, column([author(35, [120, 30]), block('100%', 70, {below: 14})])),
    ]),
  ),
  poll: fixed(column([block('100%', 80), block('100%', 200), block('100%', 80), times(5, listRow)]), {
    belowHeader: true,
  }),
  block_single: fixed(block('100%', 48)),
  memes: {
    // In a box 800 high the two blocks are 480 and 120 high, below a space of 40.
    layout: height =>
      column([
        space(40),
        block('95%', height * 0.6, {radius: 12}),
        block('95%', height * 0.15, {radius: 12}),
      ]),
  },
} satisfies Record<string, Skeleton>;

export type SkeletonType = keyof typeof skeletons;

/** The blocks of a skeleton that fills a box. */
export const skeletonBlocks = (type: SkeletonType, width: number, height: number) =>
  skeletons[type].layout(height)(width).blocks;

/** The distance between the top of the parent and the skeleton. */
export function skeletonTop(type: SkeletonType, headerBottom: number) {
  // The cast is needed because not every entry declares these two optional members. With a header
  // that ends at 90, coins_list begins at 196 and news_list at 0.
  const {belowHeader, more = 0} = skeletons[type] as Skeleton;
  return (belowHeader ? headerBottom : 0) + more;
}

/** The blocks as a drawing that is opaque where they are. */
export const blocksToSvg = (blocks: Block[], width: number, height: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${blocks
    .map(
      ({x, y, width: w, height: h, radius, opacity = 1}) =>
        `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${Math.min(radius, w / 2, h / 2)}" opacity="${opacity}"/>`,
    )
    .join('')}</svg>`;
