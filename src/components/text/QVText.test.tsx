/*
 * Draws the same text through QVText and NewsHeadline and expects both to place the direction mark
 * alike: before each line of an Arabic text, nowhere in a Latin one.
 */
import {screen} from '@testing-library/react-native';
import {Platform} from 'react-native';
import {draw} from '#/components/forTests';
import {NewsHeadline} from '../news/NewsHeadline';
import {QVText} from './QVText';
import {writtenLike} from './writtenLike';

const MARK = '\u200F';

test('on Android an Arabic text runs from the right, also behind a Latin name', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  for (const [text, mark] of [
    ['Bitcoin يتجاوز المقاومة مجددا\nEthereum يتبعه', MARK],
    ['Bitcoin climbs again\nEthereum follows', ''],
  ]) {
    const headline = {
      searchWord: '',
      highlightStyle: null,
      hasOfflineTag: false,
      numberOfLines: 2,
      style: null,
    };
    const {unmount} = draw(
      <>
        <QVText plain style={writtenLike(text)}>
          {text}
        </QVText>
        <NewsHeadline item={{id: 1, title: text} as never} {...headline} />
      </>,
    );
    // With the m flag ^ matches at each line's start, so a text of two lines expects two marks.
    // The count of two stands for the two components.
    expect(screen.getAllByText(text.replaceAll(/^/gm, mark))).toHaveLength(2);
    unmount();
  }
});
