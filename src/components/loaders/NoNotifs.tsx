/*
 * Fills the space of an empty list with a centred message and, on request, a heading above it.
 * Both texts fall back to the same translated sentence. The caller's styles come last in their
 * arrays, so they win over the table below.
 */
import {View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';

type Props = {
  /**
   * Without it headerText is ignored; with it and no headerText the heading shows the usual
   * sentence.
   */
  withHeader?: boolean;
  headerText?: string;
  /**
   * An empty string is kept and leaves the line blank; only a missing text brings the usual
   * sentence.
   */
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** An empty list of notifications or alerts. */
export function NoNotifs({withHeader = false, headerText, text, style, textStyle}: Props) {
  const {getStyle, lang} = useApp();
  const usual = lang('notificationCenter.notNotifications');
  return (
    <View style={[getStyle(styles.area), style]}>
      {withHeader ? (
        <QVText role="heading" style={getStyle(styles.header)}>
          {headerText ?? usual}
        </QVText>
      ) : null}
      <QVText style={[getStyle(styles.text), textStyle]}>{text ?? usual}</QVText>
    </View>
  );
}

const styles = styleTable({
  area: {
    flex: 1,
    gap: 8,
    padding: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'contentBackground',
  },
  header: {fontSize: 18, lineHeight: 24, fontFamily: font(600), color: 'dark_white', textAlign: 'center'},
  text: {fontSize: 14, lineHeight: 20, fontFamily: font(400), color: 'dark_light', textAlign: 'center'},
});
