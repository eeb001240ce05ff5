import {Children} from 'react';
import {Text, type TextProps} from 'react-native';
import {arabicMark} from '#/platform/drawing/arabicMark';
import {hex2rgba, lightTheme, type ThemeKey} from '#/theme/theme';
import {fontScaling} from './fontScaling';
import {Highlighter} from './Highlighter';
import {hasMarkup, markupCleanups, markupWords} from './markup';

export type QVTextProps = TextProps & {
  /** Called before a link of the text is opened. */
  linkCallback?: () => void;
  linkColor?: ThemeKey;
  /** Draws the content as it is. For texts that users wrote: they can't set links or bold runs. */
  plain?: boolean;
};

/** The same in both modes. */
const selectionColor = hex2rgba(lightTheme.qvYellow, 70);

/** The app's text. Bold runs are written <b>bold</b>, links <a link="address">label</a>. */
export function QVText({children = '', linkCallback, linkColor, plain, ...rest}: QVTextProps) {
  const props = {
    allowFontScaling: fontScaling.text,
    selectionColor,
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
        linkColor={linkColor}
      />
    );
  }
  const mark = arabicMark(rest.style);
  return (
    <Text {...props}>
      {mark ? (
        <>
          {mark}
          {Children.map(children, child =>
            typeof child === 'string' ? child.replaceAll('\n', `\n${mark}`) : child,
          )}
        </>
      ) : (
        children
      )}
    </Text>
  );
}
