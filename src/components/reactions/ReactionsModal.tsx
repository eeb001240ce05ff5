/*
 * Keeps the last request in state and shows ReactionSheet for it. Each new request is merged over
 * the former one, and closing only turns `isVisible` off, so the content stays in place while the
 * sheet goes away.
 */
import {useState} from 'react';
import {useDialog, type DialogProps} from '#/components/dialog';
import {NewsInfoRow} from '#/components/news/article/NewsInfoRow';
import {SelvarSourceRow} from '#/components/posts/SelvarSourceRow';
import {useApp} from '#/components/useApp';
import type {NewsItem} from '#/types/news';
import type {SelvarAuthor} from '#/types/selvar';
import {ReactionChoice, type Reacted} from './ReactionChoice';
import {ReactionSheet} from './ReactionSheet';

type Asked = {
  isVisible: boolean;
  newsData?: Reacted & Partial<NewsItem> & {author?: SelvarAuthor};
  fromScreen?: string;
  /**
   * Falls back to false with each request that doesn't name it; otherwise an article asked for
   * after a post would be treated as a post.
   */
  selvar?: boolean;
};

/** The choice of reactions that a hold on the reaction button of an article or post opens. */
export function ReactionsModal(props: DialogProps<{value: Asked}>) {
  const {lang} = useApp();
  const [{isVisible = false, newsData, fromScreen, selvar = false}, setAsked] = useState<Partial<Asked>>({});

  // A request without a target keeps the one that was shown last.
  useDialog(props, ({value}) => setAsked(before => ({...before, selvar: false, ...value})));
  const close = () => setAsked(before => ({...before, isVisible: false}));

  // Before the first request there is no target to offer reactions for, so not even a hidden sheet
  // is mounted.
  if (!newsData) return null;
  // The row about the target needs a title; without one the choice stands alone. Opening a post's
  // author closes the sheet.
  return (
    <ReactionSheet
      isVisible={isVisible}
      title={lang(selvar ? 'selvar.postReaction' : 'reaction.yours')}
      signIn={lang('reaction.signin')}
      hideModal={close}
    >
      {newsData.title ? (
        <NewsInfoRow
          newsData={newsData}
          author={
            selvar && newsData.author ? (
              <SelvarSourceRow author={newsData.author} onOpen={close} />
            ) : undefined
          }
          style={{width: '100%'}}
        />
      ) : null}
      <ReactionChoice newsData={newsData} selvar={selvar} fromScreen={fromScreen} onChosen={close} />
    </ReactionSheet>
  );
}
