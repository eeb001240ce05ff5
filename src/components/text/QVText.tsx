import {Text, type TextProps} from 'react-native';
import {hex2rgba} from '#/theme/theme';
import {useApp} from '../useApp';
import {fontScaling} from './fontScaling';
import {Highlighter} from './Highlighter';
import {hasMarkup, markupCleanups, markupWords} from './markup';

export type QVTextProps = TextProps & {
  /** Called before a link of the text is opened. */
  linkCallback?: () => void;
  /** Draws the content as it is. For texts that users wrote: they can't set links or bold runs. */
  plain?: boolean;
};

/** The app's text. Bold runs are written <b>bold</b>, links <a link="address">label</a>. */
export function QVText({children = '', linkCallback, plain, ...rest}: QVTextProps) {
  const {getColor} = useApp();
  const props = {
    allowFontScaling: fontScaling.text,
    selectionColor: hex2rgba(getColor('qvYellow'), 70),
    suppressHighlighting: true,
    ...rest,
  };
  if (!plain && typeof children === 'string' && hasMarkup(children)) {
    return (
      <Highlighter
        {...props}
        textToHighlight={children}
        searchWords={markupWords}
        cleanups={markupCleanups}
        linkCallback={linkCallback}
      />
    );
  }
  return <Text {...props}>{children}</Text>;
}
