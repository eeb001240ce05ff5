/*
 * Shows the input box for comments and the sheet of actions on a comment, with no real server
 * behind them. Written replaces sending by a timer that accepts or refuses, and Answered adds a
 * citation and an edit that can be switched on and off. Comments signs Ada in through the store,
 * which makes the comments under her name the user's own. It opens the sheet by choosing a comment
 * and closes it by setting that to null.
 */
import {useEffect, useRef, useState} from 'react';
import {CommentActionsModal} from '#/components/comments/CommentActionsModal';
import {
  CommentInput,
  type CommentInputHandle,
  type CommentInputProps,
} from '#/components/comments/CommentInput';
import {Button} from '#/components/touch/Button';
import {settings} from '#/settings';
import {userReducerSetParam} from '#/store/slices/user';
import {store} from '#/store/store';
import type {CommentItem} from '#/types/comments';
import {utils} from '#/utils';
import {Section} from './Section';

const ada = {id: 1, nickname: 'Ada', rating: 62, avatar: `${settings.servers.main}pictures/avatars/1.png`};
const boris = {id: 2, nickname: 'Boris', rating: 12, avatar: ''};
/**
 * Nine times over, to see how long text is cut or scrolled.
 */
const long = 'Fees were lower last week, and nobody wrote about it. '.repeat(9);
const newsData = {id: 1, link: 'https://cointimes.example/news/1'};
const reasons = ['Spam', 'Insult', 'Somebody else’s text', 'Fraud or a link that leads to one'];

/**
 * Takes minutes, 90 of them being 5400 seconds. `more` is spread last and wins over the defaults.
 */
const written = (id: number, minutesAgo: number, more: Partial<CommentItem> = {}): CommentItem => ({
  id,
  date: utils.currentSeconds() - 60 * minutesAgo,
  content: 'The upgrade lowers fees for small transfers only.',
  author: ada,
  ...more,
});

/** A box whose server answers after a second. */
function Written({refuses = false, ...rest}: Partial<CommentInputProps> & {refuses?: boolean}) {
  // onSend stands after the spread, so one passed in by a caller would be ignored. `refuses` is
  // taken out beforehand and doesn't reach CommentInput.
  return (
    <CommentInput
      {...rest}
      onSend={(_text, onEnd) => void setTimeout(() => onEnd(refuses ? 'refused' : 'accepted'), 1000)}
    />
  );
}

/** An answer, and an edit that takes the field for some time. */
function Answered() {
  const [citation, setCitation] = useState(long);
  const [edited, setEdited] = useState<CommentItem | null>(null);
  const field = useRef<CommentInputHandle>(null);
  // The same button starts and cancels the edit: null takes the place of an edited comment and the
  // other way round. The field gets the focus in both cases.
  const edit = () => {
    setEdited(edited ? null : written(1, 5, {content: long}));
    field.current?.doFocus();
  };
  return (
    <>
      <Written
        citationContent={citation}
        onCancelCitation={() => setCitation('')}
        editItem={edited}
        onRef={handle => void (field.current = handle)}
      />
      <Button text={edited ? 'Cancel the edit' : 'Edit a comment'} onPress={edit} />
    </>
  );
}

/**
 * The dates are fixed when the module loads, so the comments grow older than their names say while
 * the page stays open.
 */
const acted: Record<string, CommentItem> = {
  'Own, 5 minutes': written(1, 5),
  'Own, 30 minutes': written(2, 30),
  'Own, 90 minutes': written(3, 90, {content: long}),
  'Somebody’s': written(4, 3, {author: boris, content: long}),
};

/** The box for comments, and the sheet of their actions. */
export function Comments() {
  // Doubles as the visibility of the sheet: null means that none is open.
  const [editItem, setEditItem] = useState<CommentItem | null>(null);
  // `void` is needed because an effect may return only a cleanup function or nothing, and dispatch
  // returns a value. The picture is repeated under `image`, since the signed-in user has it there
  // and an author under `avatar`.
  useEffect(
    () => void store.dispatch(userReducerSetParam({key: 'auth_payload', value: {...ada, image: ada.avatar}})),
    [],
  );
  // Edit, delete and report end here, so the list of samples never changes.
  const done = () => {};
  return (
    <>
      <Section title="Writing">
        <Written />
        <Written refuses citationContent="Short" />
        <Answered />
      </Section>
      <Section title="Actions">
        {Object.entries(acted).map(([name, comment]) => (
          <Button key={name} text={name} onPress={() => setEditItem(comment)} />
        ))}
      </Section>
      <CommentActionsModal
        editItem={editItem}
        newsData={newsData}
        complaintsList={reasons.map((name, id) => ({id, name}))}
        hideModal={() => setEditItem(null)}
        onPressEdit={done}
        onDeleteComment={done}
        reportComment={done}
      />
    </>
  );
}
