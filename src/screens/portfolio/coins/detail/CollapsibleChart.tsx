/*
 * Shows a title row with a link that opens or closes the content below it. The component holds the
 * state itself and reports each change to its parent, which can hand the value back as the start
 * of a later mount.
 */
import {useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Reach} from '#/components/touch/Reach';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {
  /** It starts so. */
  collapsed: boolean;
  /**
   * Gets the new state after each press: true when the chart has just been closed.
   */
  onChartCollapsed: (collapsed: boolean) => void;
  children: ReactNode;
};

/** The link is 18 high; a finger needs 44. */
const REACH = 13;

/** The chart, or a small bar that brings it back. */
export function CollapsibleChart({collapsed, onChartCollapsed, children}: Props) {
  const {getStyle, lang} = useApp();
  // `collapsed` is read on mount only; a later change of the prop has no effect.
  const [opened, setOpened] = useState(!collapsed);
  // `opened` still has its old value in this call. Closing an open chart sets false and reports
  // true, since having been open means being collapsed now.
  const toggle = () => {
    setOpened(!opened);
    onChartCollapsed(opened);
  };
  // Closed, the children are unmounted and lose their state; the bar style and the shadow apply
  // only then.
  return (
    <ShadowContainer noShadow={opened} softShadow style={opened ? null : getStyle(styles.bar)}>
      <View style={getStyle(styles.row)}>
        <QVText role="heading" style={getStyle(styles.title)}>
          {lang('portfolio.chart.title')}
        </QVText>
        <DebouncedTouchable debounce={0} hitSlop={REACH} aria-expanded={opened} onPress={toggle}>
          <Reach by={REACH} />
          <QVText style={getStyle(styles.link)}>
            {lang(opened ? 'portfolio.chart.minimize' : 'portfolio.chart.maximize')}
          </QVText>
        </DebouncedTouchable>
      </View>
      {opened ? children : null}
    </ShadowContainer>
  );
}

const styles = styleTable({
  bar: {margin: 16, borderRadius: 8, backgroundColor: 'default_dark_grey'},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 40,
    paddingHorizontal: 16,
  },
  title: {fontSize: 14, lineHeight: 20, fontFamily: font(600), color: 'dark_white'},
  link: {fontSize: 12, lineHeight: 18, fontFamily: font(500), color: 'medium_light'},
});
