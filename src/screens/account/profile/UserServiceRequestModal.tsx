/*
 * Takes a message to the owner of a service, sends it and closes once it is accepted. The text
 * lives in local state; useOwnRequest tells whether the request is running and how it ended. If
 * the session ends first, a started message is put aside under a key and offered back through the
 * same key.
 */
import {useState} from 'react';
import {BottomSheet} from '#/components/frames/BottomSheet';
import {SheetCard} from '#/components/frames/SheetCard';
import {QVInput} from '#/components/input/QVInput';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {keepWork, useKeptWork, useSessionEnd} from '#/store/session/keptWork';
import {userServiceRequestAction} from '#/store/slices/user';
import {styleTable} from '#/theme/styleTable';
import type {PublicUserProfile} from '#/types/comments';
import {utils} from '#/utils';

type Props = {data: PublicUserProfile; hideModal: () => void};

/**
 * In UTF-16 units, spaces included: 14 keep the button disabled, 15 enable it, and the field takes
 * no more than 500.
 */
const LENGTH = {min: 15, max: 500};

/** A letter to the user whose service is wanted. It is open while it is mounted, and stays until it has been sent. */
export function UserServiceRequestModal({data, hideModal}: Props) {
  const {getStyle, lang} = useApp();
  const {isRunning, send} = useOwnRequest();
  const [message, setMessage] = useState('');
  // The id in the key keeps letters to different users apart. Saving and restoring must use the
  // same key.
  const place = `letter to ${data.id}`;
  useSessionEnd(() => {
    if (message) keepWork(place, message);
  });
  useKeptWork(place, setMessage);

  // The event is reported before the outcome is known, so it counts attempts, failed ones
  // included.
  const requestService = () => {
    if (isRunning) return;
    utils.eventReporter({
      analyticsEvent: 'ServiceRequest',
      data: {Language: utils.getLang(), Name: data.service?.name ?? ''},
    });
    // Any other end leaves the sheet open with the message intact, so the reader can send it
    // again.
    send(userServiceRequestAction({message, client_id: data.id}), end => end === 'accepted' && hideModal());
  };
  return (
    <BottomSheet hideModal={hideModal}>
      <SheetCard title={`${lang('user.service.requestTo')} ${data.nickname ?? ''}`}>
        <QVInput
          multiline
          noShadow
          keyboardType="default"
          autoCorrect={false}
          autoComplete="off"
          placeholder={lang('feedback.message')}
          maxLength={LENGTH.max}
          value={message}
          onInput={({data: text}) => setMessage(text)}
          style={getStyle(styles.field)}
          inputTextStyle={getStyle(styles.text)}
        />
        <Button
          text={lang('feedback.send')}
          disabled={message.length < LENGTH.min || isRunning}
          onPress={requestService}
          style={getStyle(styles.button)}
        />
        {isRunning ? <LoaderOver /> : null}
      </SheetCard>
    </BottomSheet>
  );
}

const styles = styleTable({
  field: {
    flexGrow: 0,
    height: 219,
    marginTop: 16,
    marginHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'qvLight',
  },
  text: {fontSize: 14, lineHeight: 20},
  button: {width: 'auto', height: 48, borderRadius: 16, marginTop: 24, marginHorizontal: 16},
});
