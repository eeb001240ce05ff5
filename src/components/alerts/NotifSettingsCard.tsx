import {memo, useState} from 'react';
import {View} from 'react-native';
import {CustomSwitch} from '#/components/controls/CustomSwitch';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {useSpoken} from '#/components/text/useSpoken';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {Ripple} from '#/components/touch/Ripple';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {sideOf, type AnyAlert, type SwitchAlert} from './alertFigures';

type Props = {
  item: AnyAlert;
  onPress?: (alert: AnyAlert) => void;
  onEnable?: SwitchAlert;
  onDelete?: (alert: AnyAlert) => void;
};

/** One alert: what it watches, its switch, and the way to delete it. */
export const NotifSettingsCard = memo(function NotifSettingsCard({item, onPress, onEnable, onDelete}: Props) {
  const {getColor, getStyle, lang} = useApp();
  const say = useSpoken();
  const currencies = useAppSelector(({app}) => app.init_response_data?.currencies);
  // The switch moves at once; the next record from the server, whatever it says, takes its place. After a refusal there
  // may come none: then it moves back.
  const [asked, setAsked] = useState<{of: AnyAlert; isOn: boolean} | null>(null);
  const isOn = asked?.of === item ? asked.isOn : item.active;
  const toggle = () => {
    const own = {of: item, isOn: !isOn};
    setAsked(own);
    // As it is drawn: a second tap may come before the record of the first.
    void onEnable?.({...item, active: isOn}).then(end => {
      if (end === 'refused') setAsked(now => (now === own ? null : now));
    });
  };

  const sides = [sideOf(item, 'upper', currencies), sideOf(item, 'lower', currencies)];
  return (
    <ShadowContainer style={getStyle(styles.card)}>
      <Ripple
        role="button"
        aria-label={say('delete')}
        onPress={() => onDelete?.(item)}
        style={getStyle(styles.trash)}
      >
        <Icon name="trash_circled" size={20} color={getColor('dark_white')} />
      </Ripple>
      <DebouncedTouchable activeOpacity={0.5} onPress={() => onPress?.(item)} style={getStyle(styles.middle)}>
        {item.global?.name ? <QVText style={getStyle(styles.name)}>{item.global.name}</QVText> : null}
        <View style={[getStyle(styles.sides), {opacity: isOn ? 1 : 0.5}]}>
          {sides.map(
            (side, index) =>
              side && (
                <View key={index} style={getStyle(styles.side)}>
                  <QVText style={getStyle(styles.caption)}>{lang(side.caption)}</QVText>
                  <QVText style={getStyle(styles.value)}>{side.value}</QVText>
                </View>
              ),
          )}
        </View>
      </DebouncedTouchable>
      <CustomSwitch
        syncSwitcherState
        aria-label={item.global?.name ?? lang('globalAlerts.title')}
        isOn={isOn}
        onSwitch={toggle}
      />
    </ShadowContainer>
  );
});

const styles = styleTable({
  card: {
    minHeight: 62,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    marginBottom: 4,
    paddingEnd: 12,
    borderRadius: 8,
    backgroundColor: 'default_dark_grey',
  },
  trash: {alignSelf: 'stretch', width: 44, alignItems: 'center', justifyContent: 'center'},
  middle: {flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingVertical: 10, gap: 4},
  name: {alignSelf: 'flex-start', fontSize: 12, lineHeight: 16, fontFamily: font(600), color: 'dark_white'},
  sides: {flexDirection: 'row', gap: 16},
  // The amounts stand on one line, also when only one caption takes two.
  side: {maxWidth: '45%', alignItems: 'flex-start', justifyContent: 'space-between', gap: 2},
  caption: {fontSize: 12, lineHeight: 16, maxFontSize: 14, fontFamily: font(400), color: 'dark_light'},
  // Prices with eight decimals stand side by side at every font size: one that breaks reads as another.
  value: {
    maxWidth: '100%',
    fontSize: 14,
    lineHeight: 20,
    maxFontSize: 14,
    fontFamily: font(600),
    color: 'dark_white',
  },
});
