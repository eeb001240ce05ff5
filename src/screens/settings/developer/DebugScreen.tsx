/*
 * Lays out one long page of tools: facts and server choice on top, then blocks of buttons, then
 * switches. Most of the work is done by developerTools; this screen adds what needs the interface,
 * such as navigation, dispatching to the store, opening dialogs and the size of the logs. The
 * exports of the portfolio and of the app's state are wrapped in afterPasscode, so with locked
 * portfolios they run after the passcode screen has let the user through.
 */
import {useEffect, useRef, useState} from 'react';
import {ScrollView} from 'react-native';
import {Header} from '#/components/header/Header';
import {ScreenWrapper} from '#/components/layout/ScreenWrapper';
import {DebouncedTouchable} from '#/components/touch/DebouncedTouchable';
import {askForPasscode} from '#/components/portfolio/useFolioLock';
import {useApp} from '#/components/useApp';
import {Icon} from '#/icons/Icon';
import {settings} from '#/settings';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {isSignedIn} from '#/store/selectors/account';
import {hasUnsentSettings} from '#/store/session/accountSettings';
import {updateRequiredAction} from '#/store/slices/app';
import {userSettingsRequestAction} from '#/store/slices/user';
import type {ScreenProps} from '#/types/navigation';
import {utils} from '#/utils';
import {BuildFacts, DeviceIds} from './DeveloperFacts';
import {DeveloperSwitches} from './DeveloperSwitches';
import * as tools from './developerTools';
import {ServerChoice} from './ServerChoice';
import {Block, Tool} from './ToolBlocks';

/** The tools of developers and testers. Its texts are not translated. */
export function DebugScreen({navigation}: ScreenProps<'DebugScreen'>) {
  const {getColor, lang, open} = useApp();
  const dispatch = useAppDispatch();
  // Lets the two round buttons scroll the page; null until it is mounted, hence the optional calls
  // below.
  const page = useRef<ScrollView>(null);
  // In megabytes, shown with eight decimals because logs may be tiny: 0.00012 appears as
  // 0.00012000. Until the first measurement it reads as zero.
  const [logSize, setLogSize] = useState(0);
  // Someone who isn't signed in has no account to sync with, so unsent settings count just for a
  // signed-in user.
  const needsSync = useAppSelector(state => isSignedIn(state) && hasUnsentSettings(state.app));

  /** A released app has this page, too: locked portfolios leave the phone only with their owner. */
  const afterPasscode = (act: () => unknown) => () => {
    if (!utils.isFolioLocked()) return void act();
    // Goes back to the page that is already in the stack, instead of putting a second one on top
    // of the passcode screen.
    const comeBack = () => navigation.navigate('DebugScreen', undefined, {pop: true});
    // Returns first and acts afterwards, so that whatever the action opens appears over this page
    // and not over the passcode screen.
    const enter = () => {
      comeBack();
      void act();
    };
    // Leaving without the passcode just leads back here, and the action doesn't run.
    askForPasscode({navigation, enter, leave: comeBack}, lang('quorvin.title'));
  };
  // Run after the logs are cleared, and chained to the end of that, since measuring earlier could
  // still give the old size.
  const measureLogs = () => void tools.logSize().then(setLogSize);
  // Measures once, on mount. Logs written while the page stays open don't change the number shown.
  useEffect(() => {
    void tools.logSize().then(setLogSize);
  }, []);
  // The padding of 52 at the end keeps the content clear of the round buttons: they are 30 wide
  // and stand 12 from the edge, which takes 42 and leaves 10. They lie outside the scroll view, so
  // they stay in place while the page moves.
  return (
    <ScreenWrapper style={{flex: 1, backgroundColor: getColor('contentBackground')}}>
      <Header text="DEBUG" onBack={navigation.goBack} />
      <ScrollView ref={page} contentContainerStyle={{padding: 16, paddingEnd: 52, gap: 12}}>
        <BuildFacts />
        <ServerChoice />
        <DeviceIds needsSync={needsSync} />
        <Block>
          <Tool text="Сбросить состояние приложения" buttons={[['Сброс', tools.wipe]]} />
          <Tool
            text="Вызвать окно обновления приложения"
            buttons={[
              ['Принудительно', () => dispatch(updateRequiredAction('force'))],
              ['Опционально', () => dispatch(updateRequiredAction('optional'))],
            ]}
          />
          <Tool text="Экспорт портфолио" buttons={[['Экспорт', afterPasscode(tools.exportPortfolio)]]} />
          <Tool
            text={`Логирование\nРазмер логов: ${logSize.toFixed(8)} Мб`}
            buttons={[['Отправить логи', tools.shareLogs]]}
          />
          <Tool text="Отправить логи текущей сесссии" buttons={[['Отправить логи (ТС)', tools.exportRun]]} />
          <Tool
            buttons={[
              ['Очистить логи', () => void tools.clearLogs().then(measureLogs)],
              ['Лог ошибок (app + api)', () => navigation.navigate('ApiErrorsScreen')],
            ]}
          />
          <Tool
            text="RTL (приложение перезапустится)"
            buttons={[[utils.isRTL() ? 'Выключить' : 'Включить', tools.turnLayout]]}
          />
          <Tool
            text="Сбросить просмотренные тултипы (приложение перезапустится)"
            buttons={[['Сброс', tools.showTooltipsAgain]]}
          />
          <Tool
            text="Отправить настройки принудительно на сервер"
            buttons={[['Отправить', () => dispatch(userSettingsRequestAction())]]}
          />
          <Tool
            text={`Проверить интернет-соединение\n(${settings.addressLookupUrl})`}
            buttons={[['Проверить', tools.checkConnection]]}
          />
          <Tool
            text="Экспортировать состояние приложения"
            buttons={[['Экспорт', afterPasscode(tools.exportStore)]]}
          />
          <Tool text="Экспортировать словари" buttons={[['Экспорт (словари)', tools.shareDictionary]]} />
          <Tool text="Тест защиты API (m-api/.../test-protect)" buttons={[['Тест', tools.testProtection]]} />
          <Tool text="Вызвать промо логин" buttons={[['Открыть', () => open({type: 'promo_auth'})]]} />
          <Tool text="Вызвать News Stories" buttons={[['Открыть', () => open({type: 'news_stories'})]]} />
        </Block>
        <DeveloperSwitches />
      </ScrollView>
      <Jump top={64} turn="90deg" label="↑" onPress={() => page.current?.scrollTo({y: 0, animated: true})} />
      <Jump top={100} turn="270deg" label="↓" onPress={() => page.current?.scrollToEnd({animated: true})} />
    </ScreenWrapper>
  );
}

/**
 * The top is counted from below the status bar. With 64 and 100 and a height of 30, the upper
 * button ends at 94 and a gap of 6 remains. The turn is clockwise and applied to an arrow that
 * points left: 90deg makes it point up, 270deg down.
 */
type JumpProps = {top: number; turn: string; label: string; onPress: () => void};

/** Scrolls the long page to one of its ends. */
const Jump = ({top, turn, label, onPress}: JumpProps) => (
  <DebouncedTouchable
    aria-label={label}
    debounce={0}
    onPress={onPress}
    style={{
      position: 'absolute',
      top: top + utils.getStatusBarHeight(),
      end: 12,
      width: 30,
      height: 30,
      borderRadius: 15,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: '#FFE600',
    }}
  >
    <Icon name="arrow_left" size={14} color="#2F3C42" style={{transform: [{rotate: turn}]}} />
  </DebouncedTouchable>
);
