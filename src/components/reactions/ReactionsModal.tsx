import {useState} from 'react';
import {useGlobalModal, type GlobalModalProps} from '#/components/globalModal';
import {NewsInfoRow} from '#/components/news/article/NewsInfoRow';
import {useApp} from '#/components/useApp';
import type {NewsItem} from '#/types/news';
import {ReactionChoice, type Reacted} from './ReactionChoice';
import {ReactionSheet} from './ReactionSheet';

type Asked = {
  isVisible?: boolean;
  newsData?: Reacted & Partial<NewsItem>;
  fromScreen?: string;
  selvar?: boolean;
};

/** The choice of reactions that a hold on the reaction button of an article or post opens. */
export function ReactionsModal({onRef}: GlobalModalProps) {
  const {lang} = useApp();
  const [{isVisible = false, newsData, fromScreen, selvar = false}, setAsked] = useState<Asked>({});

  useGlobalModal({onRef}, 'react', {
    // A request without a target keeps the one that was shown last.
    setVisible: value => {
      const {selvar: isPost, isVisible: opens, ...rest} = value as Asked;
      setAsked(before => ({...before, ...rest, selvar: Boolean(isPost), isVisible: Boolean(opens)}));
    },
  });
  const close = () => setAsked(before => ({...before, isVisible: false}));

  if (!newsData) return null;
  return (
    <ReactionSheet
      isVisible={isVisible}
      title={lang(selvar ? 'selvar.postReaction' : 'reaction.yours')}
      signIn={lang('reaction.signin')}
      hideModal={close}
    >
      {newsData.title && !selvar ? <NewsInfoRow newsData={newsData} style={{width: '100%'}} /> : null}
      <ReactionChoice newsData={newsData} selvar={selvar} fromScreen={fromScreen} onChosen={close} />
    </ReactionSheet>
  );
}
