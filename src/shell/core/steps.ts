import {setBarStyle} from './barStyle';
import type {Moment, Step} from './checks';
import {accountFoliosCame, askHeldQuestion, fetchFolioCoins, folioUploadEnded} from './folioQuestion';
import {goOn, handOver} from './handOver';
import {lifeStateChanged} from './lifeState';
import {countMailTimer} from './mailTimer';
import {offlineNewsCame} from './offlineNews';
import {retryMissedPromotions, schedulePromotions} from './promotions';
import {pushSettingsChanged} from './push';
import {noteChangedSettings, settingsUploaded} from './settingsInStep';
import {signedIn, signedOut} from './signedInOut';
import {languageSet, requestStart, startDataCame, startEnded} from './startRequests';

/** What each step does. It may look at the two moments, or at what the store holds by now. */
export const steps: Record<Step, (before: Moment, now: Moment) => void> = {
  retryMissedPromotions,
  handOver,
  consentGiven: schedulePromotions,
  startDataCame,
  goOn,
  languageSet,
  colourBars: () => setBarStyle(),
  signedIn,
  signedOut,
  // What a start without a connection couldn't fill comes now.
  connectionCame: requestStart,
  appChanged: (before, now) => noteChangedSettings(before.app, now.app),
  startEnded,
  folioUploadEnded,
  accountFoliosCame,
  fetchFolioCoins,
  offlineNewsCame,
  pushSettingsChanged,
  countMailTimer,
  modalsClosed: askHeldQuestion,
  lifeStateChanged,
  settingsUploaded,
};
