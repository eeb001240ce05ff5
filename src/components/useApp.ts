import {useContext} from 'react';
import {StyleSheet, type TextStyle} from 'react-native';
import type {StyleRecord} from '#/theme/styleTable';
import {injectTheme, type ThemeKey} from '#/theme/theme';
import type {TextKey} from '#/translations';
import {AppContext, type ContextService} from './AppContext';
import type {DialogRequest} from './dialog';

type AppTools = {
  /** The colour of a theme key in the current theme. */
  getColor: (key: ThemeKey) => string;
  /** A style record with sizes scaled by the user's font size and colours of the current theme. */
  getStyle: (record: StyleRecord) => TextStyle;
  /** The text of a key; a count chooses its plural form. */
  lang: (key: TextKey, count?: number) => string;
  /** Opens or closes an app-wide dialog. */
  open: (request: DialogRequest) => void;
};

function makeTools(service: ContextService): AppTools {
  // Each record is resolved once for each theme, font size and language: a drawn row allocates no style.
  const resolved = new WeakMap<StyleRecord, TextStyle>();
  return {
    getColor: key => service({type: 'color', key}),
    getStyle(record) {
      let style = resolved.get(record);
      if (!style) {
        const own = injectTheme({
          styles: service({type: 'font', key: record}),
          callback: service,
        }) as TextStyle;
        // Registered styles are also applied faster in the browser.
        ({style} = StyleSheet.create({style: own}));
        resolved.set(record, style);
      }
      return style;
    },
    lang: (key, count) => service({type: 'lang', key, value: count}),
    open: service,
  };
}

const toolsOf = new WeakMap<ContextService, AppTools>();

/** Colours, styles, texts and dialogs. What uses it is drawn anew when theme, font size or language change. */
export function useApp(): AppTools {
  const service = useContext(AppContext);
  let tools = toolsOf.get(service);
  if (!tools) {
    tools = makeTools(service);
    toolsOf.set(service, tools);
  }
  return tools;
}
