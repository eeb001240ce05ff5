/*
 * Lays hints with arrows over a darkened screen. A request sets the list of names; the inner
 * component looks up where their targets were measured, cuts holes there and places one hint per
 * target. Closing by touch records the names in the store and reports them, whereas a request of
 * `null` merely takes them away.
 */
import {useState} from 'react';
import {Pressable, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDialog, type DialogProps} from '#/components/dialog';
import {FullScreen} from '#/components/frames/FullScreen';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import type {TooltipName} from '#/constants/tooltips';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {setTooltipSeenAction} from '#/store/slices/app';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';
import {Dimmed} from './Dimmed';
import {Hint} from './Hint';
import {holeOf} from './holes';

type Names = TooltipName[];

/**
 * Sends one event per hint, with the suffix cut off: `LangChangeTooltip` is reported as
 * `LangChange`.
 */
function reportSeen(hints: Names) {
  const Screen = utils.appScreen2Analytics(store.getState().nav.current ?? '');
  for (const name of hints) {
    const data = {
      Name: name.replace('Tooltip', ''),
      Type: 'View',
      Screen,
      Action: 'Done',
      Language: utils.getLang(),
    };
    utils.eventReporter({analyticsEvent: 'Tooltip', data});
  }
}

/** Shows a new user what the open screen offers. Any touch closes it, and then it has been seen for good. */
export function FirstRunHints(props: DialogProps<{value: Names | null}>) {
  const [hints, setHints] = useState<Names | null>(null);
  useDialog(props, ({value}) => {
    // Compares by content, so the same names in a new array leave the state alone.
    if (value?.join() !== hints?.join()) setHints(value);
  });
  const close = () => {
    // Once the list is cleared, a further call neither marks nor reports anything.
    if (!hints) return;
    store.dispatch(setTooltipSeenAction(hints));
    setHints(null);
    reportSeen(hints);
  };
  // `onLeave` only clears the list, so hints that go that way are not marked as seen.
  return (
    <FullScreen isLowest isVisible={hints !== null} onClose={close} onLeave={() => setHints(null)}>
      {hints ? <Hints hints={hints} onClose={close} /> : null}
    </FullScreen>
  );
}

/** The first hint appears after `PAUSE` and one `STEP`, in milliseconds. */
const PAUSE = 400;
const STEP = 200;
const BUTTON = 44;
const EDGE = 16;

/**
 * Kept apart from its parent so that it follows the measured targets only while there are hints.
 */
function Hints({hints, onClose}: {hints: Names; onClose: () => void}) {
  const {getStyle, lang} = useApp();
  const {width, height} = useWindowDimensions();
  const targets = useAppSelector(({tooltips}) => tooltips.tooltips_dimensions);
  const {bottom} = useSafeAreaInsets();
  // The room for hints ends one `EDGE` above the button: in a window 800 high with an inset of 34,
  // at 800 - 34 - 44 - 32 = 690, while the button begins at 706.
  const layer = {
    width,
    top: utils.getStatusBarHeight() + 4,
    bottom: height - bottom - BUTTON - 2 * EDGE,
    isRTL: utils.isRTL(),
  };
  // A name without a measured target is left out until its measurements reach the store. Sorting
  // from top to bottom sets the order of appearance: delays of 600 ms, then 800 ms.
  const shown = hints
    .flatMap(name => {
      const target = targets[name];
      return target
        ? [{name, top: target.pageY, hole: holeOf(target, AppConstants.appTooltips[name], layer.isRTL)}]
        : [];
    })
    .sort((one, other) => one.top - other.top);
  return (
    <Pressable role="none" tabIndex={-1} accessible={false} onPress={onClose} style={getStyle(styles.layer)}>
      {/* The two hints of a portfolio's coin share one hole. */}
      <Dimmed holes={shown.filter(({name}) => name !== 'FolioCoinDragTooltip').map(({hole}) => hole)} />
      {shown.map(({name, hole}, index) => (
        <Hint key={name} name={name} hole={hole} layer={layer} delay={PAUSE + STEP * (index + 1)} />
      ))}
      <View style={[getStyle(styles.bottom), {bottom: bottom + EDGE}]}>
        <Button
          shadow
          animate={false}
          text={lang('common.ok')}
          onPress={onClose}
          style={getStyle(styles.button)}
        />
      </View>
    </Pressable>
  );
}

const styles = styleTable({
  layer: {flex: 1, cursor: 'auto'},
  bottom: {position: 'absolute', start: EDGE, end: EDGE},
  button: {width: '100%', height: BUTTON},
});
