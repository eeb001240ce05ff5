/*
 * Puts a text of at most three lines into a bordered white card. No press action is handed to the
 * card, so it is a plain view.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {QVText} from '../text/QVText';
import {useApp} from '../useApp';
import {ShadowContainer} from './ShadowContainer';

/** A small box with one short text; its owner's style places it. */
export function Popup({text = '', style}: {text?: string; style?: StyleProp<ViewStyle>}) {
  const {getStyle} = useApp();
  return (
    <ShadowContainer style={[getStyle(styles.box), style]}>
      <QVText numberOfLines={3} style={getStyle(styles.text)}>
        {text}
      </QVText>
    </ShadowContainer>
  );
}

/**
 * The box grows with its text up to 300 by 50. It has no position of its own; without the owner's
 * style it stands in the normal layout.
 */
const styles = styleTable({
  box: {
    padding: 7,
    zIndex: 999,
    maxWidth: 300,
    maxHeight: 50,
    borderWidth: 1,
    borderColor: 'qvLight',
    borderRadius: 8,
    backgroundColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: {fontSize: 12, fontFamily: font(400), color: 'qvDark'},
});
