/*
 * Shows the market's totals in a strip of two alternating pages, with a bell beside them that
 * leads to the market alerts. The numbers come straight from the store and nothing is requested
 * here. Missing numbers are drawn as zero, so the strip keeps its shape before the first answer.
 * Each number goes through Figure, which adds a change only where one is given.
 */
import {useRef} from 'react';
import {View} from 'react-native';
import {PriceDynamic} from '#/components/coins/PriceDynamic';
import {NotifMarker} from '#/components/layout/NotifMarker';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {Ripple} from '#/components/touch/Ripple';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {Alternator} from './Alternator';

const TURN = 10_000;
/**
 * Height of the strip and both sides of the bell, so the touch area fills the strip from top to
 * bottom.
 */
const BELL = 48;
const labels = AppConstants.marketcapGlobals;

/**
 * The default covers an undefined amount, which is then shown as zero dollars; a null would pass
 * through to abbreviateNumber.
 */
const dollars = (amount = 0) => utils.money('$', String(utils.abbreviateNumber({num: amount})));
const percent = (share = 0) => `${utils.formatNumber({n: share, precision: 2})}%`;

/** The figures of the whole market, and the way to the alerts on them. */
export function GlobalStats({goTo}: {goTo: (screen: 'MarketCapNotifsScreen') => void}) {
  const {getStyle, lang} = useApp();
  const say = useSpoken();
  const figures = useAppSelector(({coins}) => coins.global_payload);
  // One active alert is enough for the marker. The selector yields a plain boolean, so changes in
  // the alerts redraw the strip only when the answer flips.
  const hasAlerts = useAppSelector(({alerts}) => alerts.global_list_payload.some(({active}) => active));
  // Passed to the Alternator as isTurning, so that the pages turn only while the market is the
  // current screen.
  const isShown = useAppSelector(({nav}) => nav.current === 'Market');
  // Needed for measuring: at each layout the bell's place is cached under the tooltip's key, so
  // the ref has to stay on the view that the tooltip points at.
  const bell = useRef<View>(null);

  // With these defaults the three changes are numbers even before any figures have come, so Figure
  // draws them as 0 instead of leaving a gap that fills later.
  const {marketChangePercent = 0, volumeChangePercent = 0, btcDominanceChangePercent = 0} = figures;
  const dominance = lang(labels.dominance);
  // The pages take the width that the fixed bell leaves over. Within a page the two figures share
  // the row equally, and long texts are cut to one line.
  return (
    <View style={getStyle(styles.strip)}>
      <Alternator
        pressable
        isTurning={isShown}
        period={TURN}
        style={getStyle(styles.pages)}
        items={[
          <View key="market" style={getStyle(styles.page)}>
            <Figure
              label={lang(labels.marketCap)}
              value={dollars(figures.totalMarketCapUsd)}
              change={marketChangePercent}
            />
            <Figure
              label={lang(labels.volume)}
              value={dollars(figures.totalVolume24hUsd)}
              change={volumeChangePercent}
            />
          </View>,
          <View key="dominance" style={getStyle(styles.page)}>
            <Figure
              label={`BTC ${dominance}`}
              value={percent(figures.btcDominance)}
              change={btcDominanceChangePercent}
            />
            <Figure label={`ETH ${dominance}`} value={percent(figures.ethDominance)} />
          </View>,
        ]}
      />
      <View ref={bell} onLayout={() => utils.cacheLayoutDimensions(bell.current, 'MCAlertsTooltip')}>
        <Ripple
          aria-label={say('notifications')}
          rippleColor="#fff"
          onPress={() => goTo('MarketCapNotifsScreen')}
          style={getStyle(styles.bell)}
        >
          <Icon name="bell_single" size={22} color="white" />
          {hasAlerts ? <NotifMarker style={getStyle(styles.marker)} /> : null}
        </Ripple>
      </View>
    </View>
  );
}

/**
 * A label above a value, with an optional change beside it. The test is for a number and not for
 * truth, so a change of 0 is drawn, while the ETH share, which passes none, gets no change at all.
 */
function Figure({label, value, change}: {label: string; value: string; change?: number}) {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.figure)}>
      <QVText numberOfLines={1} style={getStyle(styles.label)}>
        {label}
      </QVText>
      <View style={getStyle(styles.line)}>
        <QVText numberOfLines={1} style={getStyle(styles.value)}>
          {value}
        </QVText>
        {typeof change === 'number' ? (
          <PriceDynamic
            value={change}
            withBackground={false}
            style={getStyle(styles.change)}
            dynamicTextStyle={getStyle(styles.changeText)}
          />
        ) : null}
      </View>
    </View>
  );
}

/**
 * Common base of the three text styles. It must be spread first: changeText then lowers
 * maxFontSize from 14 to 13, which a later spread would put back.
 */
const text = {fontSize: 12, lineHeight: 16, maxFontSize: 14} as const;

/**
 * Colours such as 'dark_darker' are names, and the styles are used through getStyle. The marker's
 * border repeats the strip's background so that it stands apart from the bell; change the two
 * together.
 */
const styles = styleTable({
  strip: {
    height: BELL,
    flexDirection: 'row',
    marginHorizontal: 16,
    borderRadius: 8,
    backgroundColor: 'dark_darker',
  },
  pages: {flex: 1, justifyContent: 'center'},
  page: {flexDirection: 'row', columnGap: 8, paddingStart: 12},
  // Each text keeps to the start, also a Latin one in a mirrored layout.
  figure: {flex: 1, alignItems: 'flex-start'},
  label: {...text, fontFamily: font(400), color: 'qvLight'},
  line: {flexDirection: 'row', alignItems: 'center'},
  value: {...text, fontFamily: font(600), color: 'white', flexShrink: 1},
  change: {minHeight: 0, paddingVertical: 0, paddingEnd: 0, flexShrink: 1},
  changeText: {...text, maxFontSize: 13},
  bell: {width: BELL, height: BELL, alignItems: 'center', justifyContent: 'center'},
  marker: {top: 11, end: 12, borderColor: 'dark_darker'},
});
