import {Children, type ReactNode} from 'react';
import {View} from 'react-native';
import {ShadowContainer} from '#/components/layout/ShadowContainer';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

type Props = {
  /** Without it the card only keeps its distance. */
  title?: string;
  children: ReactNode;
  /** Where the lines between the rows begin. */
  indent?: number;
  /** The settings can't be changed at the moment. */
  disabled?: boolean;
};

/** A card of settings under its title. */
export function SettingsGroup({title, children, indent = 0, disabled = false}: Props) {
  const {getStyle} = useApp();
  return (
    <View>
      {title ? (
        <QVText role="heading" style={[getStyle(styles.title), disabled && {opacity: 0.5}]}>
          {title}
        </QVText>
      ) : null}
      <ShadowContainer style={[getStyle(styles.card), !title && {marginTop: 16}]}>
        {Children.toArray(children).map((row, index) => (
          <View key={index}>
            {index > 0 ? <View style={[getStyle(styles.line), {marginStart: indent}]} /> : null}
            {row}
          </View>
        ))}
      </ShadowContainer>
    </View>
  );
}

const styles = styleTable({
  title: {
    marginTop: 24,
    marginBottom: 12,
    fontSize: 17,
    lineHeight: 24,
    fontFamily: font(500),
    color: 'dark_light',
  },
  card: {borderRadius: 8, backgroundColor: 'default_dark_grey'},
  line: {height: 1, backgroundColor: 'separator'},
});
