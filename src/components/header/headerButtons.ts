import type {ReactNode} from 'react';
import type {ViewStyle} from 'react-native';
import type {IconName} from '#/icons/names';
import type {ThemeKey} from '#/theme/theme';
import type {SpokenKey} from '#/translations/spoken';
import {utils} from '#/utils';

type Callback = (() => void) | boolean;

/** What switches on a button, in the order of the bar, and what only changes one. */
export type HeaderInputs = {
  onSmiley?: Callback;
  onSearch?: Callback;
  advSearch?: Callback;
  hasSelvarSearchParams?: boolean;
  onBells?: Callback;
  hasNotifs?: boolean;
  onSettings?: Callback;
  onSource?: Callback;
  onMySelvar?: Callback;
  hasPickedSources?: boolean;
  onPlus?: Callback;
  onReaction?: Callback;
  /** Stands in the place of the reaction button and takes its own taps. */
  reactionComponent?: ReactNode;
  onSimilar?: Callback;
  relatedCount?: number | string;
  onComments?: Callback;
  commentCount?: number;
  /** The article's share button and bookmark toggle, which take their own taps. */
  shareButton?: ReactNode;
  bookmarkButton?: ReactNode;
  onDots?: Callback;
  onFolioPress?: Callback;
  inFolio?: boolean;
  onAddCoin?: Callback;
  coinRipple?: boolean;
  disableAddCoin?: boolean;
  onAddFolio?: Callback;
  disableAddFolio?: boolean;
  onPinPress?: Callback;
  isPinned?: boolean;
  onTrashPress?: Callback;
  onLogout?: Callback;
  onAuthors?: Callback;
  onClose?: Callback;
  onBlock?: Callback;
  isBlockedUser?: boolean;
};

export type ButtonLook = {
  icon: IconName;
  size: number;
  label: SpokenKey;
  color?: ThemeKey;
  width?: number;
  /** Mirrored where the layout runs from right to left. */
  rtl?: boolean;
  /** A yellow dot: there is something new behind it. */
  hasMarker?: boolean;
  /** A ring that asks for attention. */
  hasRing?: boolean;
  /** The number on it. */
  count?: number | string;
  isDisabled?: boolean;
  /** Acts at once, and dims in place of the ripple. */
  isPlain?: boolean;
  /** The first-run tooltip that points at it. */
  tooltip?: string;
  style?: ViewStyle;
};

type HeaderButton = {
  key: string;
  onPress?: () => void;
} & ({look: ButtonLook} | {own: ReactNode});

type Row = {
  /** The inputs that switch it on; a tap calls the first one that is given. */
  by: (keyof HeaderInputs)[];
  look?: ButtonLook | ((inputs: HeaderInputs) => ButtonLook);
  /** Drawn in its place. */
  own?: keyof HeaderInputs;
};

const slim = {width: 35, color: 'defaultIcon'} as const;

const rows: Row[] = [
  {by: ['onSmiley'], look: {icon: 'smiley', size: 24, label: 'memes', style: {start: -8}}},
  {
    by: ['onSearch', 'advSearch'],
    look: ({onSearch, hasSelvarSearchParams}) => ({
      ...slim,
      ...(onSearch
        ? {icon: 'search', size: 18, label: 'search'}
        : {icon: 'adv_search', size: 20, label: 'searchOptions'}),
      hasMarker: hasSelvarSearchParams,
    }),
  },
  {
    by: ['onBells'],
    look: ({hasNotifs}) => ({
      ...slim,
      icon: 'bell_single',
      size: 18,
      label: 'notifications',
      hasMarker: hasNotifs,
    }),
  },
  {
    by: ['onSettings'],
    look: {...slim, icon: 'settings', size: 18, label: 'settings', tooltip: 'NewsSettingsTooltip'},
  },
  {
    by: ['onSource', 'onMySelvar'],
    look: ({onSource, hasPickedSources}) => ({
      ...slim,
      icon: 'edit_square',
      size: 16,
      label: 'customize',
      hasRing: hasPickedSources === false,
      tooltip: onSource ? 'NewsSrcTooltip' : undefined,
    }),
  },
  {by: ['onPlus'], look: {...slim, icon: 'plus', size: 18, label: 'add'}},
  {by: ['onReaction'], own: 'reactionComponent', look: {icon: 'thumbs_up_big', size: 21, label: 'react'}},
  {
    by: ['onSimilar'],
    look: ({relatedCount}) => ({icon: 'similar_news', size: 21, label: 'similar', count: relatedCount}),
  },
  {
    by: ['onComments'],
    look: ({commentCount}) => ({
      icon: 'comment_big',
      size: 20,
      label: 'comments',
      count: commentCount ? utils.abbreviateNumber({num: commentCount}) : undefined,
      tooltip: 'NewsCommentsTooltip',
    }),
  },
  {by: ['shareButton'], own: 'shareButton'},
  {by: ['bookmarkButton'], own: 'bookmarkButton'},
  {
    by: ['onDots'],
    look: {
      icon: 'tripple_dots',
      size: 16,
      label: 'actions',
      isPlain: true,
      tooltip: 'NewsActionsTooltip',
      style: {marginHorizontal: -5},
    },
  },
  {
    by: ['onFolioPress'],
    look: ({inFolio}) =>
      inFolio
        ? {icon: 'folio_edit', size: 19, label: 'inPortfolio'}
        : {icon: 'folio_add', size: 19, label: 'addToPortfolio'},
  },
  {
    by: ['onAddCoin'],
    look: ({disableAddCoin, coinRipple}) => ({
      icon: 'new_coin',
      size: 18,
      label: 'addCoin',
      isDisabled: disableAddCoin,
      hasRing: coinRipple,
      tooltip: 'FolioAddCoinTooltip',
    }),
  },
  {
    by: ['onAddFolio'],
    look: ({disableAddFolio}) => ({
      icon: 'new_folio',
      size: 18,
      label: 'addPortfolio',
      isDisabled: disableAddFolio,
    }),
  },
  {
    by: ['onPinPress'],
    look: ({isPinned}) =>
      isPinned ? {icon: 'pin_big', size: 18, label: 'unpin'} : {icon: 'pin_unfilled', size: 18, label: 'pin'},
  },
  {by: ['onTrashPress'], look: {icon: 'trash_circled', size: 18, label: 'delete', style: {marginEnd: -10}}},
  {by: ['onLogout'], look: {icon: 'logout', size: 20, label: 'signOut', rtl: true}},
  {by: ['onAuthors'], look: {icon: 'authors', size: 24, label: 'authors', rtl: true}},
  {
    by: ['onClose', 'onBlock'],
    look: ({onBlock, isBlockedUser}) => {
      if (!onBlock) return {icon: 'close_thick', size: 11, label: 'close', rtl: true};
      return isBlockedUser
        ? {icon: 'trusted_author', size: 22, label: 'unblock', rtl: true}
        : {icon: 'distrusted_author', size: 22, label: 'block', rtl: true};
    },
  },
];

/** The buttons at the end of the bar, in their order. */
export const headerButtons = (inputs: HeaderInputs): HeaderButton[] =>
  rows.flatMap(({by, look, own}) => {
    const [asked] = by.map(name => inputs[name]).filter(Boolean);
    if (!asked) return [];
    const key = by[0]!;
    const instead = own && (inputs[own] as ReactNode);
    if (instead) return {key, own: instead};
    if (!look) return [];
    return {
      key,
      onPress: typeof asked === 'function' ? (asked as () => void) : undefined,
      look: typeof look === 'function' ? look(inputs) : look,
    };
  });
