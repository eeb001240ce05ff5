/*
 * Draws what stands in for a news list without rows and what follows its last row. Each of the two
 * is a switch over a state that NewsList has worked out with the rules in newsListRules, so the
 * choice is made there and only the drawing here. Nothing is remembered between renders, and a
 * wish to reload or load more goes back through a callback.
 */
import type {ReactElement} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {BlockLoader} from '#/components/loaders/BlockLoader';
import {Empty} from '#/components/loaders/Empty';
import {Loader} from '#/components/loaders/Loader';
import {NoInternet} from '#/components/loaders/NoInternet';
import {NoResults} from '#/components/loaders/NoResults';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {emptyState, footerState} from './newsListRules';

type EmptyProps = {
  /**
   * Taken from the return type of the rule, so the states are listed in one place and a case with
   * an unknown name doesn't compile.
   */
  state: ReturnType<typeof emptyState>;
  hasSlider: boolean;
  emptyComponent?: ReactElement;
  onReload: () => void;
};

/** What a list without rows shows. */
export function NewsListEmpty({state, hasSlider, emptyComponent, onReload}: EmptyProps) {
  const {lang} = useApp();
  switch (state) {
    case 'skeleton':
      return (
        <View style={{flex: 1}}>
          <BlockLoader noZIndex type={hasSlider ? 'news_list_slider' : 'news_list'} />
        </View>
      );
    // Both failures use the same component. The key makes React mount it anew when one turns into
    // the other, so nothing it remembers is carried over.
    case 'connection':
    case 'server':
      return <NoInternet key={state} errorType={state} onReload={onReload} />;
    // Returned without a frame around it, so the caller's element brings its own layout.
    case 'own':
      return emptyComponent;
    case 'noNews':
      return <NoResults text={lang('news.error.noNews')} />;
    case 'blank':
      return <Empty />;
    case 'nothing':
      return null;
  }
}

type FooterProps = {
  state: ReturnType<typeof footerState>;
  height: number;
  /**
   * Matters in the loader state only.
   */
  isLoading: boolean;
  onLoadMore: () => void;
};

/** The loader of the next page. */
const LOADER_HEIGHT = 60;

/** What stands below the last row. */
export function NewsListFooter({state, height, isLoading, onLoadMore}: FooterProps) {
  switch (state) {
    case 'none':
      return null;
    case 'space':
      return <View style={{height}} />;
    // This height comes last in the footer's style array and so wins over the one in its own
    // style.
    case 'connection':
      return <NoInetFooter style={{height}} onLoadMore={onLoadMore} />;
    // The box is equally high with and without the spinner, so the content doesn't jump when
    // loading starts or ends: a height of 25 gives 85 in both cases.
    case 'loader':
      return (
        <View style={{height: height + LOADER_HEIGHT, alignItems: 'center'}}>
          {isLoading ? <Loader noZIndex /> : null}
        </View>
      );
  }
}

/** Says that further pages need a connection. */
function NoInetFooter({style, onLoadMore}: {style?: StyleProp<ViewStyle>; onLoadMore?: () => void}) {
  const {getColor, getStyle, lang} = useApp();
  return (
    <View style={[getStyle(styles.offline), style]}>
      <QVText style={getStyle(styles.text)}>{lang('request.error.noInternet')}</QVText>
      <DebouncedTouchable
        aria-label={lang('common.tryAgain')}
        onPress={onLoadMore}
        style={getStyle(styles.retry)}
      >
        <Icon name="retry" size={16} color={getColor('dark_medium')} />
      </DebouncedTouchable>
    </View>
  );
}

const styles = styleTable({
  offline: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    height: AppConstants.tabBarHeight + LOADER_HEIGHT,
    paddingStart: 16,
  },
  text: {
    fontSize: 12,
    lineHeight: 16,
    fontFamily: font(400),
    color: 'dark_medium',
    flexShrink: 1,
    marginTop: 14,
  },
  retry: {width: 48, height: 44, alignItems: 'center', justifyContent: 'center'},
});
