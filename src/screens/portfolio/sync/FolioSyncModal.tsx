/*
 * Lets the owner choose which portfolios survive when the device and the account both have a say.
 * A request through useDialog opens the "select" step with fresh ticks. Saving either uploads at
 * once or moves on to "remove", which lists what would be lost and waits for a second yes. The
 * choice then goes out as a migration request, or, when the account needs no change, is settled on
 * the device alone. Both ways end in close, which also reports how long the dialog was open.
 */
import {useState} from 'react';
import {ScrollView, useWindowDimensions, View} from 'react-native';
import {useDialog, type DialogProps} from '#/components/dialog';
import {ModalWrapper} from '#/components/frames/ModalWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {keepFolios} from '#/components/portfolio/keepFolios';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {ButtonPair} from '#/components/touch/ButtonPair';
import {useApp} from '#/components/useApp';
import {AppConstants} from '#/constants/AppConstants';
import {transformApiData} from '#/model/apiFolio';
import {folioListUpdater} from '#/model/folioListUpdater';
import {together} from '#/store/core/together';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {selectors} from '#/store/selectors';
import {folioAllSetAction, folioOnlyHereAction} from '#/store/slices/app';
import {folioMigrationRequestAction} from '#/store/slices/trevano';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import type {Folio, FolioId} from '#/types/folio';
import {utils} from '#/utils';
import {FolioSyncRow} from './FolioSyncRow';
import {RemovedFolios} from './RemovedFolios';
import {leftOutOf, pickedOf, toggled} from './syncChoice';

/**
 * Shared by the whole module: started when the dialog opens and read when it closes.
 */
const timer = new utils.TimeTracker();

/**
 * "Save" belongs to the selection; "Apply" and "Cancel" are reported under the confirmation of the
 * removal.
 */
const reportStep = (Action: 'Save' | 'Apply' | 'Cancel') =>
  utils.eventReporter({
    analyticsEvent: 'SelectPortfolioAction',
    data: {
      Action,
      Language: utils.getLang(),
      ActionStep: Action === 'Save' ? 'Select' : 'Deletion confirmation',
    },
  });

/** Asks which portfolios of the device and of the account are kept, when only their owner can say so. */
export function FolioSyncModal(props: DialogProps<{key: boolean}>) {
  const {getStyle, lang} = useApp();
  const {height} = useWindowDimensions();
  const dispatch = useAppDispatch();
  const device = useAppSelector(({app}) => app.folio_all);
  const payload = useAppSelector(({trevano}) => trevano.folio_payload);
  const account = transformApiData(payload);
  const isLocked = useAppSelector(selectors.isFolioLocked);
  const {isRunning, send} = useOwnRequest();
  // "closed" hides the dialog, "select" shows the ticks and "remove" asks for confirmation.
  const [step, setStep] = useState<'closed' | 'select' | 'remove'>('closed');
  // Empty at each opening, so the device's portfolios start unticked, while the account's start
  // ticked because none is refused yet.
  const [pickedLocal, setPickedLocal] = useState<FolioId[]>([]);
  // Those that are given up, not those that are kept: what another phone adds meanwhile is kept unasked.
  const [refusedCloud, setRefusedCloud] = useState<FolioId[]>([]);

  const close = () => {
    // Closing can be asked for twice, by the end of a request and by the dialog's caller. The
    // second call must not report another view.
    if (step === 'closed') return;
    setStep('closed');
    utils.eventReporter({
      analyticsEvent: 'ScreenView',
      data: {Name: 'Portfolio Select', Language: utils.getLang(), ViewInterval: timer.time()},
    });
  };
  // The component keeps its state while hidden, so the ticks of an earlier opening are cleared
  // before the step changes.
  useDialog(props, ({key: isAsked}) => {
    if (!isAsked) return close();
    setPickedLocal([]);
    setRefusedCloud([]);
    setStep('select');
    timer.start();
  });

  // With portfolios 1 and 2 on the device, 7 and 8 in the account, 1 ticked and 8 unticked, local
  // is [1], cloud is [7] and givenUp is [8].
  const local = pickedOf(device, pickedLocal);
  const cloud = leftOutOf(account, refusedCloud);
  const givenUp = pickedOf(account, refusedCloud);
  // Sends the device's portfolios to add and the account's to drop. keepFolios runs only once the
  // request is accepted; the dialog closes however it ends.
  const upload = (jsonData: Folio[], refused: Folio[]) =>
    send(folioMigrationRequestAction({type: 'new', isMigration: true, jsonData, givenUp: refused}), end => {
      if (end === 'accepted') keepFolios();
      close();
    });
  // Also the skip button's action. It ignores the ticks: the whole device list goes up and nothing
  // of the account is given up.
  const keepAll = () => {
    reportStep('Save');
    upload(device, []);
  };
  const keepPicked = () => {
    // A request is needed only when the account gains or loses something. Otherwise the device
    // just takes over the account's list.
    if (local.length || givenUp.length) return upload(local, givenUp);
    // The account stays as it is.
    const list = folioListUpdater({action: 'ensure_has_main', payload: {folio_all: account}});
    // Both changes go out in a single dispatch, ahead of keepFolios and close.
    dispatch(together([folioAllSetAction(list), folioOnlyHereAction(false)]));
    keepFolios();
    close();
  };
  const save = () => {
    // Without any in the account, nothing ticked means that the device's go, too.
    if (!local.length && !cloud.length && account.length) return;
    // Everything on the device is ticked and nothing is refused, so there is no removal to
    // confirm.
    if (local.length === device.length && !givenUp.length) return keepAll();
    reportStep('Save');
    setStep('remove');
  };
  const apply = () => {
    reportStep('Apply');
    keepPicked();
  };
  // Goes back to the selection with the ticks as they were.
  const cancel = () => {
    reportStep('Cancel');
    setStep('select');
  };

  const isSelecting = step !== 'remove';
  // One toggle serves both lists. A tap on a ticked device row takes its id out of pickedLocal; a
  // tap on a ticked account row puts its id into refusedCloud. The includes test compares objects,
  // which works because local and cloud are filtered from the very arrays that are mapped in this
  // render.
  const row =
    (type: 'device' | 'account', checked: Folio[], setIds: typeof setPickedLocal) => (folio: Folio) => (
      <FolioSyncRow
        key={folio.id}
        type={type}
        item={folio}
        checked={checked.includes(folio)}
        onCheck={id => setIds(ids => toggled(ids, id))}
      />
    );
  // A lock only hides the dialog: step and ticks stay, and it shows again after unlocking. In a
  // window 800 high the card takes at most 680.
  return (
    <ModalWrapper isVisible={step !== 'closed' && !isLocked} closable={false}>
      <View style={[getStyle(styles.card), AppConstants.shadow, {maxHeight: height * 0.85}]}>
        <QVText role="heading" style={getStyle(styles.title)}>
          {lang(isSelecting ? 'folio.syncTitle' : 'folio.sync.removalTitle')}
        </QVText>
        <QVText style={getStyle(styles.text)}>
          {lang(isSelecting ? 'folio.syncDescr' : 'folio.sync.removalDescr')}
        </QVText>
        <ScrollView style={getStyle(styles.scroll)} contentContainerStyle={getStyle(styles.list)}>
          {isSelecting ? (
            <>
              <QVText style={getStyle(styles.heading)}>{lang('folio.locals')}</QVText>
              {device.map(row('device', local, setPickedLocal))}
              <QVText style={getStyle(styles.heading)}>{lang('folio.cloud')}</QVText>
              {account.map(row('account', cloud, setRefusedCloud))}
            </>
          ) : (
            <RemovedFolios local={leftOutOf(device, pickedLocal)} cloud={givenUp} />
          )}
        </ScrollView>
        <ButtonPair gap={8}>
          <Button
            shared
            noBackground
            deCap={false}
            disabled={isRunning}
            text={lang(isSelecting ? 'folio.skipSync' : 'common.cancel')}
            onPress={isSelecting ? keepAll : cancel}
          />
          <Button
            shared
            disabled={isRunning}
            text={lang(isSelecting ? 'common.save' : 'common.apply')}
            onPress={isSelecting ? save : apply}
          />
        </ButtonPair>
        {isRunning ? <LoaderOver blocksTaps /> : null}
      </View>
    </ModalWrapper>
  );
}

const text = {textAlign: 'center', fontSize: 14, lineHeight: 20, color: 'dark_light'} as const;

/**
 * The scroll area is the part that shrinks, so a long list scrolls while the title and the buttons
 * stay in view.
 */
const styles = styleTable({
  card: {
    width: '100%',
    maxWidth: 400,
    padding: 16,
    gap: 12,
    borderRadius: 16,
    backgroundColor: 'defaultBackground',
  },
  title: {...text, fontSize: 18, lineHeight: 26, fontFamily: font(600), color: 'dark_white'},
  text: {...text, fontFamily: font(400)},
  scroll: {flexGrow: 0, flexShrink: 1},
  list: {gap: 8, paddingVertical: 4},
  heading: {
    alignSelf: 'flex-start',
    marginTop: 8,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: font(600),
    color: 'dark_white',
  },
});
