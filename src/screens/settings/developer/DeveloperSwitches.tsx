/*
 * Draws a column of switches whose state lives in the app slice of the store. A press dispatches
 * the opposite of the value last rendered, the slice changes, and the selector renders the rows
 * anew, so no switch keeps state of its own.
 */
import {SwitchRow} from '#/components/rows/SwitchRow';
import {useAppDispatch, useAppSelector} from '#/store/hooks/useAppSelector';
import {
  analyticsButtonAction,
  appReducerSetParam,
  appSetBytesReceived,
  showErrorsAction,
} from '#/store/slices/app';
import {Block} from './ToolBlocks';

/** What developers can switch on in every build. */
export function DeveloperSwitches() {
  const dispatch = useAppDispatch();
  const app = useAppSelector(state => state.app);
  // Whatever is truthy in this field counts as on, so 2048 and true look alike here, and a press
  // then dispatches false. With null or undefined the switch is off and a press dispatches true.
  const countsBytes = Boolean(app.bytes_received);
  return (
    <Block>
      <SwitchRow
        rowText="Включить Selvar"
        isOn={app.selvar_enabled}
        onPress={() => dispatch(appReducerSetParam({key: 'selvar_enabled', value: !app.selvar_enabled}))}
      />
      <SwitchRow
        rowText="Логировать аналитику"
        isOn={app.analytics_button}
        onPress={() => dispatch(analyticsButtonAction(!app.analytics_button))}
      />
      <SwitchRow
        rowText="Логирование API"
        isOn={app.show_api_errors}
        onPress={() => dispatch(showErrorsAction(!app.show_api_errors))}
      />
      <SwitchRow
        rowText={'Отображать объем полученных\nот API данных'}
        isOn={countsBytes}
        onPress={() => dispatch(appSetBytesReceived(!countsBytes))}
      />
      <SwitchRow
        rowText="Режим модератора"
        isOn={app.is_moderator}
        onPress={() => dispatch(appReducerSetParam({key: 'is_moderator', value: !app.is_moderator}))}
      />
    </Block>
  );
}
