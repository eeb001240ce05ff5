/*
 * Holds the building pieces of the developer screen: a frame, a labelled value and a tool with its
 * buttons. They keep no state; what they show and do comes in through props, and their looks come
 * from one style table that each resolves through getStyle.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** A framed part of the developer screen. */
export function Block({children}: {children: ReactNode}) {
  const {getStyle} = useApp();
  return <View style={getStyle(styles.block)}>{children}</View>;
}

/** A fact that can be copied, under its label. */
export function Fact({label, value}: {label: string; value?: string | number | null}) {
  // Just null and undefined turn into empty text, so a count of 0 still reads "0". The value alone
  // is selectable, not its label.
  const {getStyle} = useApp();
  return (
    <View>
      <QVText style={getStyle(styles.label)}>{label}</QVText>
      <QVText plain selectable style={getStyle(styles.value)}>
        {String(value ?? '')}
      </QVText>
    </View>
  );
}

/**
 * Each button is a pair of its label and its action. The label is also the React key, so two
 * buttons of one tool must not share it.
 */
type ToolProps = {text?: string; buttons: [label: string, act: () => void][]};

/** What a tool does, and the buttons that do it. */
export function Tool({text, buttons}: ToolProps) {
  // Without a text no element is drawn for it, so the gap of 8 above the buttons goes too.
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.tool)}>
      {text ? <QVText style={getStyle(styles.value)}>{text}</QVText> : null}
      <View style={getStyle(styles.buttons)}>
        {buttons.map(([label, act]) => (
          <Button key={label} deCap={false} text={label} onPress={act} style={getStyle(styles.button)} />
        ))}
      </View>
    </View>
  );
}

const styles = styleTable({
  block: {padding: 12, gap: 12, borderWidth: 1, borderColor: 'light_medium', borderRadius: 8},
  label: {fontSize: 14, lineHeight: 20, fontFamily: font(700), color: 'dark_white'},
  value: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_white'},
  tool: {gap: 8},
  buttons: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  button: {width: 'auto', minWidth: 140, paddingHorizontal: 16},
});
