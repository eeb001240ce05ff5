/*
 * Collects the choices that the app offers: languages, reactions, reasons for complaints, feedback
 * themes and specializations. Each is a table whose rows hold one text per language, in the order
 * of languageCodes, with English first. Ids are not written down but follow from a row's position.
 * The start answer from offers mixes two forms: some lists are in the language asked for, others
 * carry all languages at once.
 */
import type {InitResponse, ReactionKind, ServerLanguage} from '#/types/init';
import {languageCodes, textIn, type Texts} from './languages';

// What users can choose from.

const byLanguage = (texts: Texts) =>
  Object.fromEntries(languageCodes.map((language, at) => [language, texts[at]]));

/**
 * Codes are in upper case here, while the tables are read with lower-case ones. Notifications also
 * search this list by code and use analyticsName to choose the separators of their amounts, so a
 * changed name affects those too.
 */
export const languages: ServerLanguage[] = [
  {code: 'EN', name: 'English', rtl: false, analyticsName: 'english'},
  {code: 'DE', name: 'Deutsch', rtl: false, analyticsName: 'german'},
  {code: 'RU', name: 'Русский', rtl: false, analyticsName: 'russian'},
  {code: 'ES', name: 'Español', rtl: false, analyticsName: 'spanish'},
  {code: 'AR', name: 'العربية', rtl: true, analyticsName: 'arabic'},
];

/** The reactions to articles, posts and comments; a quick tap gives "like". */
const reactionNames: Record<string, Texts> = {
  like: ['Like', 'Gefällt mir', 'Нравится', 'Me gusta', 'أعجبني'],
  love: ['Love', 'Großartig', 'Супер', 'Me encanta', 'أحببته'],
  laugh: ['Funny', 'Witzig', 'Смешно', 'Divertido', 'مضحك'],
  wow: ['Wow', 'Wow', 'Ого', 'Asombroso', 'مدهش'],
  sad: ['Sad', 'Traurig', 'Грустно', 'Triste', 'محزن'],
  angry: ['Angry', 'Ärgerlich', 'Возмутительно', 'Indignante', 'مزعج'],
};
/**
 * Follows the order of the table, since object keys that aren't whole numbers keep the order in
 * which they were written.
 */
export const reactionCodes = Object.keys(reactionNames);

/**
 * The code also names the picture, so "like" needs a file like.png under the reactions path, and
 * renaming a code means renaming its picture.
 */
export const reactionKinds = (language: string, host: string): ReactionKind[] =>
  Object.entries(reactionNames).map(([code, texts]) => ({
    name: textIn(language, texts),
    code,
    icon: `${host}/pictures/reactions/${code}.png`,
  }));

/**
 * These reasons go out without ids, as a plain list of texts for each language. The order is the
 * same in all of them, so the position is all that links a translation to its reason.
 */
const articleComplaints: Texts[] = [
  [
    'The article is out of date',
    'Der Artikel ist veraltet',
    'Статья устарела',
    'El artículo está desfasado',
    'المقال قديم',
  ],
  [
    'The facts are wrong',
    'Die Fakten stimmen nicht',
    'Факты неверны',
    'Los datos son erróneos',
    'المعلومات خاطئة',
  ],
  ['Hidden advertising', 'Versteckte Werbung', 'Скрытая реклама', 'Publicidad encubierta', 'إعلان مخفي'],
  [
    'It is displayed wrongly',
    'Die Darstellung ist fehlerhaft',
    'Статья неверно отображается',
    'Se muestra mal',
    'يظهر بشكل خاطئ',
  ],
  ['Another reason', 'Ein anderer Grund', 'Другая причина', 'Otro motivo', 'سبب آخر'],
];

/**
 * The position gives the id: insults are 1, spam 2, fraud 3 and false information 4. A row put in
 * between would shift the ids after it, so new ones belong at the end.
 */
const commentClaims: Texts[] = [
  ['Insults', 'Beleidigung', 'Оскорбления', 'Insultos', 'إهانات'],
  [
    'Spam or advertising',
    'Spam oder Werbung',
    'Спам или реклама',
    'Spam o publicidad',
    'رسائل مزعجة أو إعلان',
  ],
  ['Fraud', 'Betrug', 'Мошенничество', 'Estafa', 'احتيال'],
  ['False information', 'Falsche Angaben', 'Ложная информация', 'Información falsa', 'معلومات كاذبة'],
];

/**
 * Numbered by position as well, so a blocked account is theme 4.
 */
const feedbackThemes: Texts[] = [
  ['A question', 'Eine Frage', 'Вопрос', 'Una pregunta', 'سؤال'],
  [
    'Something does not work',
    'Etwas funktioniert nicht',
    'Что-то не работает',
    'Algo no funciona',
    'شيء لا يعمل',
  ],
  ['An idea', 'Eine Idee', 'Идея', 'Una idea', 'فكرة'],
  [
    'My account is blocked',
    'Mein Konto ist gesperrt',
    'Мой аккаунт заблокирован',
    'Mi cuenta está bloqueada',
    'حسابي محظور',
  ],
  ['Advertising', 'Werbung', 'Реклама', 'Publicidad', 'الإعلانات'],
];

/**
 * Twelve rows with the ids 1 to 12. Unlike the themes, they are sent with their names in every
 * language, so the reader can switch language without asking again.
 */
const specializations: Texts[] = [
  ['Trader', 'Trader', 'Трейдер', 'Operador', 'متداول'],
  ['Investor', 'Investor', 'Инвестор', 'Inversor', 'مستثمر'],
  ['Analyst', 'Analyst', 'Аналитик', 'Analista', 'محلل'],
  ['Developer', 'Entwickler', 'Разработчик', 'Desarrollador', 'مطوّر'],
  ['Miner', 'Miner', 'Майнер', 'Minero', 'معدّن'],
  ['Journalist', 'Journalist', 'Журналист', 'Periodista', 'صحفي'],
  ['Lawyer', 'Jurist', 'Юрист', 'Jurista', 'محامٍ'],
  ['Designer', 'Designer', 'Дизайнер', 'Diseñador', 'مصمم'],
  ['Founder', 'Gründer', 'Основатель', 'Fundador', 'مؤسس'],
  ['Marketing', 'Marketing', 'Маркетинг', 'Marketing', 'تسويق'],
  ['Teacher', 'Lehrer', 'Преподаватель', 'Docente', 'معلّم'],
  [
    'Security researcher',
    'Sicherheitsforscher',
    'Специалист по безопасности',
    'Experto en seguridad',
    'باحث أمني',
  ],
];
/**
 * Counts from 1 in the same way as offers does for these rows; both have to change together, or
 * the ids offered would no longer be the ids listed here.
 */
export const specializationIds = specializations.map((_, at) => at + 1);

/**
 * Turns rows into choices with ids from 1. For the comment claims in German the first is id 1 with
 * the name "Beleidigung" and nameEn "Insults". nameEn relies on English being the first text of
 * each row.
 */
export const named = (rows: Texts[], language: string) =>
  rows.map((texts, at) => ({id: at + 1, name: textIn(language, texts), nameEn: texts[0]}));

/**
 * The start answer takes its clientFeedbackClaims from here, so both give the same ids.
 */
export const claimTopics = (language: string) => named(commentClaims, language);

/** What the start answer offers for choice in the interface's language. */
export const offers = (language: string) =>
  ({
    languages,
    specializations: specializations.map((texts, at) => ({id: at + 1, name: byLanguage(texts)})),
    complaintAboutNews: Object.fromEntries(
      languageCodes.map(code => [code, articleComplaints.map(texts => textIn(code, texts))]),
    ),
    clientFeedbackClaims: claimTopics(language),
    feedbackThemes: named(feedbackThemes, language),
  }) satisfies InitResponse;
