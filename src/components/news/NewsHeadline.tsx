/*
 * Turns an article or poll into highlighted title text for both kinds of news card, with the
 * offline tag in front where the caller asks for it.
 */
import type {StyleProp, TextStyle} from 'react-native';
import {Highlighter} from '#/components/text/Highlighter';
import {writtenLike} from '#/components/text/writtenLike';
import type {NewsItem, PollCard} from '#/types/news';
import {utils} from '#/utils';
import {OfflineNewsTag} from './OfflineNewsTag';

type Props = {
  item: NewsItem | PollCard;
  searchWord: string;
  highlightStyle: StyleProp<TextStyle>;
  hasOfflineTag: boolean;
  numberOfLines: number;
  /**
   * The style derived from the title is laid over this one and wins where both set the same
   * property.
   */
  style: StyleProp<TextStyle>;
};

/** An article's title with the mark of what it is, and the searched word in it. */
export const NewsHeadline = ({item, searchWord, hasOfflineTag, style, ...rest}: Props) => (
  <Highlighter
    {...rest}
    textToHighlight={utils.injectHeaderIcon(item)}
    searchWords={[searchWord]}
    precedingElement={hasOfflineTag ? <OfflineNewsTag /> : undefined}
    style={[style, writtenLike(item.title)]}
  />
);
