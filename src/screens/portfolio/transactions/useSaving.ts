import {useEffect, useRef, useState, type RefObject} from 'react';
import {Keyboard} from 'react-native';
import type {ScreenProps} from '#/types/navigation';
import {saveTransactions} from '../changes/saveTransactions';
import type {LostTries, Save} from '../changes/transactionRequests';

/**
 * Saves, and closes the editor once that has succeeded. Until then it stays open with all that was typed: leaving it
 * would lose what the account then refuses.
 */
export function useSaving(
  navigation: ScreenProps<'FolioTransactionScreen'>['navigation'],
  lost: RefObject<LostTries>,
) {
  const [isSaving, setSaving] = useState(false);
  const mustStay = useRef(false);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        if (mustStay.current) event.preventDefault();
      }),
    [navigation],
  );

  async function save(what: Save, close: () => void) {
    if (mustStay.current) return;
    Keyboard.dismiss();
    mustStay.current = true;
    setSaving(true);
    const isStored = await saveTransactions(what, lost.current);
    mustStay.current = false;
    setSaving(false);
    if (isStored) close();
  }
  return {isSaving, save};
}
