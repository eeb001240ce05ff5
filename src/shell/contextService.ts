import type {ContextRequest, ContextService, DialogRequest} from '#/components/AppContext';
import {colors} from '#/theme/theme';
import type {TranslationTable} from '#/types/lang';
import {utils} from '#/utils';

/** What an overlay lets the app do with it; each offers some of these. */
export type GlobalModal = {
  setVisible?: (visible: boolean | object, value?: unknown) => void;
  setType?: (key: string | null) => void;
  modalControl?: (open: boolean) => void;
  debouncedShow?: (value: object) => void;
  _internalClose?: () => void;
};

export type ModalName = DialogRequest['type'] | 'base_tooltip';

// Overlays live as long as the app does; one that registers again takes the place of the earlier one.
const modals: Partial<Record<ModalName, GlobalModal>> = {};

/** Makes an overlay known under its name. The root component hands this to every overlay as `onRef`. */
export function onModalRef(overlay: GlobalModal, name: ModalName) {
  modals[name] = overlay;
}

/** Runs a dialog request; one whose overlay has not registered does nothing. */
export function openDialog(request: DialogRequest) {
  const overlay = modals[request.type];
  switch (request.type) {
    case 'sync':
      return overlay?.modalControl?.(request.key);
    case 'login_benefit':
      overlay?.setType?.(request.key);
      return modals.news_stories?.setVisible?.(false);
    case 'react':
    case 'comment_react':
    case 'base_promo':
      return overlay?.setVisible?.(request.value);
    case 'news_stories':
    case 'farming_unclaimed':
      return overlay?.setVisible?.(true);
    case 'promo_auth':
    case 'no_inet':
      return overlay?.setVisible?.(true, request.value);
    case 'global_tooltip':
      return overlay?.setVisible?.(Boolean(request.value), request.value);
    case 'farming':
      modals.base_tooltip?._internalClose?.();
      return overlay?.setVisible?.(true, request.value);
    case 'farming_increase':
      return overlay?.debouncedShow?.(request.value);
  }
}

type Look = {isDark: boolean; fontSize: number; texts: TranslationTable | null};

/** The context service for one look of the app: theme, font size and language. */
export function createContextService({isDark, fontSize, texts}: Look): ContextService {
  const answer = (request: ContextRequest) => {
    switch (request.type) {
      case 'lang':
        return utils.translate(request.key, {payload: texts}, request.value);
      case 'font': {
        const {key: style} = request;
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
  return answer as ContextService;
}
