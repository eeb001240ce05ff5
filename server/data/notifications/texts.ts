/*
 * Holds the titles and descriptions of notifications in five languages. Entries store only an
 * event, and notificationTexts turns it into a pair of templates for the language of the request.
 * The caller fills in {name}, {value} and {text}.
 */
import type {NotificationType} from '#/types/notifications';

/** Title and description by language; names in braces are filled in. */
type Texts = Record<'en' | 'de' | 'ru' | 'es' | 'ar', [title: string, description: string]>;

/** Alerts have a text for each direction. */
type Event = Exclude<NotificationType, 'coin' | 'global' | 'trevano'> | 'rose' | 'fell';

/**
 * The record type demands every event in every language, so a new notification type doesn't
 * compile until its texts are here. The texts for rose and fell serve coins, portfolios and market
 * figures alike, so their wording has to fit all three.
 */
const events: Record<Event, Texts> = {
  rose: {
    en: ['{name} has risen', '{name} now stands at {value}.'],
    de: ['{name} ist gestiegen', '{name} steht jetzt bei {value}.'],
    ru: ['{name}: рост', 'Текущее значение: {value}.'],
    es: ['{name} ha subido', '{name} está ahora en {value}.'],
    ar: ['ارتفاع {name}', 'القيمة الآن {value}.'],
  },
  fell: {
    en: ['{name} has fallen', '{name} now stands at {value}.'],
    de: ['{name} ist gefallen', '{name} steht jetzt bei {value}.'],
    ru: ['{name}: падение', 'Текущее значение: {value}.'],
    es: ['{name} ha bajado', '{name} está ahora en {value}.'],
    ar: ['انخفاض {name}', 'القيمة الآن {value}.'],
  },
  comment: {
    en: ['{name} answered you', '{text}'],
    de: ['{name} hat Ihnen geantwortet', '{text}'],
    ru: ['Вам ответили: {name}', '{text}'],
    es: ['{name} te ha respondido', '{text}'],
    ar: ['{name} رد عليك', '{text}'],
  },
  personal: {
    en: ['Welcome to Quorvin', 'Pick your sources, pin your coins, and make the app your own.'],
    de: ['Willkommen bei Quorvin', 'Wählen Sie Ihre Quellen, heften Sie Coins an und machen Sie die App zu Ihrer.'],
    ru: ['Добро пожаловать в Quorvin', 'Выберите источники, закрепите монеты и настройте приложение под себя.'],
    es: ['Te damos la bienvenida a Quorvin', 'Elige tus fuentes, fija tus monedas y haz tuya la aplicación.'],
    ar: ['مرحبًا بك في Quorvin', 'اختر مصادرك وثبّت عملاتك واجعل التطبيق يناسبك.'],
  },
  selvar_follower: {
    en: ['A new follower', '{name} now follows you.'],
    de: ['Jemand folgt Ihnen', '{name} folgt Ihnen jetzt.'],
    ru: ['Новый подписчик', 'На вас подписывается {name}.'],
    es: ['Un nuevo seguidor', '{name} ahora te sigue.'],
    ar: ['متابع جديد', '{name} يتابعك الآن.'],
  },
  selvar_comment: {
    en: ['{name} commented on your post', '{text}'],
    de: ['{name} hat Ihren Beitrag kommentiert', '{text}'],
    ru: ['Комментарий к вашему посту: {name}', '{text}'],
    es: ['{name} comentó tu publicación', '{text}'],
    ar: ['{name} علّق على منشورك', '{text}'],
  },
};

/**
 * Stored entries use this type for their event, which is finer than the notification type: a coin
 * alert has type "coin" but event "rose" or "fell".
 */
export type {Event};
/**
 * The cast only satisfies the compiler; a language such as "fr" finds nothing at run time and gets
 * the English pair. Codes have to be in lower case to match.
 */
export const notificationTexts = (event: Event, language: string) =>
  events[event][language as keyof Texts] ?? events[event].en;
