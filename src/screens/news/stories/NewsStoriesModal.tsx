import {useState} from 'react';
import {Keyboard} from 'react-native';
import {useDialog, type DialogProps} from '#/components/dialog';
import {HOT} from '#/constants/newsLists';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {NewsStories} from './NewsStories';
import {storiesOf} from './stories';

/** The hot news as full-screen slides. They open on the slide that was shown last. */
export function NewsStoriesModal(props: DialogProps<{value?: boolean}>) {
  const stories = storiesOf(useAppSelector(({news}) => news.list_payload[HOT]?.items));
  const hasNews = useAppSelector(({news}) => Object.keys(news.list_payload).length > 0);
  const [hadNews, setHadNews] = useState(hasNews);
  const [visible, setVisible] = useState(false);
  const [currentIndex, setCurrentIndex] = useState(0);

  // News in another language begin anew.
  if (hadNews !== hasNews) {
    setHadNews(hasNews);
    if (!hasNews) setVisible(false);
  }
  const show = (next: boolean) => {
    if (next !== visible) Keyboard.dismiss();
    setVisible(next);
  };
  useDialog(props, ({value = true}) => show(value));

  return visible ? (
    <NewsStories
      stories={stories}
      // The list may have become shorter since.
      currentIndex={Math.min(currentIndex, Math.max(0, stories.length - 1))}
      onTurn={setCurrentIndex}
      onClose={() => show(false)}
    />
  ) : null;
}
