/*
 * Answers the requests that components make through AppContext: texts, scaled font styles, colours
 * and, for other types, dialogs. The look is fixed when the service is made, so a new theme, size
 * or language needs a new service, which Root makes when those values change.
 */
import type {ContextRequest, ContextService} from '#/components/AppContext';
import {colors} from '#/theme/theme';
import type {TranslationTable} from '#/types/lang';
import {utils} from '#/utils';
import {openDialog} from './overlays/openDialog';

type Look = {isDark: boolean; fontSize: number; texts: TranslationTable | null};

/** The context service for one look of the app: theme, font size and language. */
export function createContextService({isDark, fontSize, texts}: Look): ContextService {
  const answer = (request: ContextRequest) => {
    switch (request.type) {
      case 'lang':
        return utils.translate(request.key, {payload: texts}, request.value);
      case 'font': {
        const {key: style} = request;
        // Without a font size there is nothing to scale, and the same object goes back.
        if (!style?.fontSize) return style;
        const {lineHeight, maxFontSize} = style;
        const sizes = {fontSize: style.fontSize, lineHeight, maxFontSize, userScale: fontSize};
        const {newFontSize, newLineHeight} = utils.getFinalFontSize(sizes);
        return {...style, fontSize: newFontSize, lineHeight: newLineHeight};
      }
      case 'color':
      case 'theme':
        return colors({color: request.key, isDark});
      default:
        return openDialog(request);
    }
  };
  // Past this cast the compiler no longer checks that a case returns what its request type
  // promises.
  return answer as ContextService;
}
