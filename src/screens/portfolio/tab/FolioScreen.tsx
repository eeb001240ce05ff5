/*
 * Keeps the portfolio tab behind a lock and, once that is open, chooses between the pages, an
 * invitation and a connection error. Portfolios is mounted only while unlocked, so locking also
 * discards its open dialog and stops its data hook. Inside it, one dialog state serves the header,
 * the empty view and the pages, and the dialogs themselves can replace or close it through the
 * same setter.
 */
import {useRef, useState} from 'react';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {LoaderOver} from '#/components/loaders/LoaderOver';
import {NoInternet} from '#/components/loaders/NoInternet';
import {useFolio} from '#/components/portfolio/useFolio';
import {useFolioLock} from '#/components/portfolio/useFolioLock';
import {useApp} from '#/components/useApp';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {selectors} from '#/store/selectors';
import {store} from '#/store/store';
import {styleTable} from '#/theme/styleTable';
import type {ScreenProps} from '#/types/navigation';
import {FolioDialogs, type FolioDialog} from './FolioDialogs';
import {FolioPages} from './FolioPages';
import {useFolioView} from './folioReports';
import {isFetching, loadFolios} from './folioRequests';
import {NoFolio} from './NoFolio';
import {useFolioData} from './useFolioData';

type Props = ScreenProps<'Portfolio'>;

/** The user's portfolios. While they are locked nothing of them is drawn, nor anything that tells how many there are. */
export function FolioScreen({navigation}: Props) {
  const {getStyle} = useApp();
  const openTab = (screen: 'Portfolio' | 'Market' | 'News') =>
    navigation.navigate('MainTabs', {screen}, {pop: true});
  const isLocked = useFolioLock({
    navigation,
    enter: () => openTab('Portfolio'),
    // A main screen of 'Coins' leads to the Market tab, any other value to News. The store is read
    // at the moment of leaving, so the current setting counts.
    leave: () => openTab(store.getState().app.style_params.main_screen === 'Coins' ? 'Market' : 'News'),
  });
  useFolioView();
  return (
    <ScreenWrapper style={getStyle(styles.screen)}>
      {isLocked ? <LoaderOver /> : <Portfolios navigation={navigation} />}
    </ScreenWrapper>
  );
}

function Portfolios({navigation}: Pick<Props, 'navigation'>) {
  const {lang} = useApp();
  // Selects a boolean, not the list, so going from two portfolios to three doesn't draw this
  // component again on its own account.
  const hasFolios = useAppSelector(({app}) => app.folio_all.length > 0);
  // An error counts only for a signed-in user; otherwise an empty list leads to the invitation.
  const hasFailed = useAppSelector(
    state => Boolean(state.trevano.folio_error) && selectors.isSignedIn(state),
  );
  const isLoading = useAppSelector(isFetching);
  const {folio} = useFolio();
  const [dialog, setDialog] = useState<FolioDialog | null>(null);
  // While the user pulls a page, the loader over the whole screen is held back.
  const [isPulling, setPulling] = useState(false);
  // A ref, since setting it needs no new render. It lives here because FolioPages isn't mounted
  // before the first portfolio exists, and the mark set by the dialog has to outlast that.
  const creatingRef = useRef(false);
  useFolioData();

  const addFolio = () => setDialog({type: 'create'});
  // Without portfolios this is false, and spreading false adds no props, so the header gets
  // neither button.
  const buttons = hasFolios && {
    onAddCoin: () => navigation.navigate('AddCoinScreen'),
    onAddFolio: addFolio,
    coinRipple: !Object.keys(folio?.folio_coins ?? {}).length,
  };
  const empty = hasFailed ? <NoInternet onReload={loadFolios} /> : <NoFolio onFolio={addFolio} />;
  return (
    <>
      <Header
        isRoot
        headerCentered={false}
        style={{paddingStart: 16}}
        text={lang('portfolio.title')}
        {...buttons}
      />
      {hasFolios ? (
        <FolioPages
          openDialog={setDialog}
          onPull={setPulling}
          creatingRef={creatingRef}
          navigation={navigation}
        />
      ) : (
        empty
      )}
      {dialog ? (
        <FolioDialogs
          dialog={dialog}
          open={setDialog}
          onCreating={() => void (creatingRef.current = true)}
          navigation={navigation}
        />
      ) : null}
      {isLoading && !isPulling ? <LoaderOver /> : null}
    </>
  );
}

const styles = styleTable({
  screen: {flex: 1, backgroundColor: 'contentBackground'},
});
