import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font, type ThemeKey} from '#/theme/theme';

/** Why the first start fails again and again when the clock of the device is wrong. */
export function ClockNote({color}: {color: ThemeKey}) {
  const {getColor, getStyle, lang} = useApp();
  const isRefused = useAppSelector(({app}) => app.start_refused);
  if (!isRefused) return null;
  return (
    <QVText style={[getStyle(styles.text), {color: getColor(color)}]}>{lang('error.startup403')}</QVText>
  );
}

const styles = styleTable({
  text: {marginBottom: 24, fontSize: 14, lineHeight: 20, fontFamily: font(500), textAlign: 'center'},
});
