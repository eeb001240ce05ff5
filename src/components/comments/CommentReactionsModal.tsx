/*
 * Keeps the reaction sheet mounted for the comment that was asked for last. A visible request with
 * both comment and news data stores them under a new count; other requests only turn visibility
 * off, so the sheet keeps its comment while it closes.
 */
import {useState} from 'react';
import {useDialog, type DialogProps} from '#/components/dialog';
import type {ReactedComment} from './commentReactions';
import {CommentReactionSheet} from './CommentReactionSheet';

type Asked = {isVisible: boolean} & Partial<ReactedComment>;
type Opening = {reacted: ReactedComment; isVisible: boolean; count: number};

/** The choice of reactions that a hold on the reaction button of a comment opens. */
export function CommentReactionsModal(props: DialogProps<{value: Asked}>) {
  const [opening, setOpening] = useState<Opening | null>(null);
  const hide = () => setOpening(last => last && {...last, isVisible: false});

  useDialog(props, ({value: {isVisible, comment, newsData, selvar = false}}) => {
    if (!isVisible || !comment || !newsData) return hide();
    const reacted = {comment, newsData, selvar};
    // The first opening is number 1, the next 2; hide leaves the number alone, so closing doesn't
    // remount the sheet.
    setOpening(last => ({reacted, isVisible, count: (last?.count ?? 0) + 1}));
  });
  if (!opening) return null;
  const {reacted, isVisible, count} = opening;
  // Each opening begins anew.
  return <CommentReactionSheet key={count} {...reacted} isVisible={isVisible} hideModal={hide} />;
}
