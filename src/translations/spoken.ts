/*
 * Holds short labels in five languages and looks one up by key and language code. Each entry is a
 * tuple whose positions must match the numbers in `columns`, and that link is by position only:
 * swapping two languages in one row still compiles and is then read out wrongly. `satisfies`
 * demands exactly five strings for each entry while keeping the literal keys, from which the key
 * type is derived. A lookup turns the code into a column, then takes that element of the row:
 * `back` with `DE` goes to column 2 and gives `Zurück`.
 */
import type {LangCode} from '#/types/lang';

/**
 * `Partial` allows language codes without a column here; those yield undefined, and `spokenText`
 * then takes column 1. The fallback there must remain `??`, since `||` would treat the 0 of
 * Russian as missing and return English. A sixth language needs a number here, a sixth string in
 * each row and a longer tuple in the `satisfies` clause; with the number alone, the lookup would
 * run past the end of the row and return undefined despite the `!`.
 */
const columns: Partial<Record<LangCode, number>> = {RU: 0, EN: 1, DE: 2, ES: 3, AR: 4};

/** What a screen reader says where the screen shows only an icon: Russian, English, German, Spanish, Arabic. */
const spoken = {
  back: ['Назад', 'Back', 'Zurück', 'Atrás', 'رجوع'],
  previousQuestion: [
    'Предыдущий вопрос',
    'Previous question',
    'Vorige Frage',
    'Pregunta anterior',
    'السؤال السابق',
  ],
  profile: ['Мой профиль', 'My profile', 'Mein Profil', 'Mi perfil', 'ملفي الشخصي'],
  memes: ['Мемы', 'Memes', 'Memes', 'Memes', 'ميمز'],
  search: ['Поиск', 'Search', 'Suche', 'Buscar', 'بحث'],
  searchOptions: [
    'Параметры поиска',
    'Search options',
    'Suchoptionen',
    'Opciones de búsqueda',
    'خيارات البحث',
  ],
  notifications: ['Уведомления', 'Notifications', 'Mitteilungen', 'Notificaciones', 'الإشعارات'],
  settings: ['Настройки', 'Settings', 'Einstellungen', 'Ajustes', 'الإعدادات'],
  customize: ['Настроить ленту', 'Customize feed', 'Feed anpassen', 'Personalizar el feed', 'تخصيص الموجز'],
  add: ['Добавить', 'Add', 'Hinzufügen', 'Añadir', 'إضافة'],
  like: ['Нравится', 'Like', 'Gefällt mir', 'Me gusta', 'أعجبني'],
  dislike: ['Не нравится', 'Dislike', 'Gefällt mir nicht', 'No me gusta', 'لم يعجبني'],
  react: ['Реакция', 'React', 'Reagieren', 'Reaccionar', 'تفاعل'],
  similar: ['Похожие новости', 'Similar news', 'Ähnliche News', 'Noticias similares', 'أخبار مشابهة'],
  comments: ['Комментарии', 'Comments', 'Kommentare', 'Comentarios', 'التعليقات'],
  actions: ['Действия', 'More actions', 'Weitere Aktionen', 'Más acciones', 'إجراءات أخرى'],
  addToPortfolio: [
    'Добавить в портфель',
    'Add to portfolio',
    'Zum Portfolio hinzufügen',
    'Añadir a la cartera',
    'إضافة إلى المحفظة',
  ],
  inPortfolio: ['В портфеле', 'In the portfolio', 'Im Portfolio', 'En la cartera', 'في المحفظة'],
  addCoin: ['Добавить монету', 'Add coin', 'Coin hinzufügen', 'Añadir moneda', 'إضافة عملة'],
  addPortfolio: [
    'Добавить портфель',
    'Add portfolio',
    'Portfolio hinzufügen',
    'Añadir cartera',
    'إضافة محفظة',
  ],
  changeCoin: ['Изменить монету', 'Change coin', 'Coin ändern', 'Cambiar moneda', 'تغيير العملة'],
  pin: ['Закрепить', 'Pin', 'Anheften', 'Fijar', 'تثبيت'],
  unpin: ['Открепить', 'Unpin', 'Lösen', 'Dejar de fijar', 'إلغاء التثبيت'],
  delete: ['Удалить', 'Delete', 'Löschen', 'Eliminar', 'حذف'],
  restore: ['Восстановить', 'Restore', 'Wiederherstellen', 'Restaurar', 'استعادة'],
  signOut: ['Выйти', 'Sign out', 'Abmelden', 'Cerrar sesión', 'تسجيل الخروج'],
  authors: ['Авторы', 'Authors', 'Autoren', 'Autores', 'المؤلفون'],
  block: ['Заблокировать', 'Block', 'Blockieren', 'Bloquear', 'حظر'],
  unblock: ['Разблокировать', 'Unblock', 'Blockierung aufheben', 'Desbloquear', 'إلغاء الحظر'],
  pages: ['Страницы', 'Pages', 'Seiten', 'Páginas', 'الصفحات'],
  close: ['Закрыть', 'Close', 'Schließen', 'Cerrar', 'إغلاق'],
  linkCopied: ['Ссылка скопирована', 'Link copied', 'Link kopiert', 'Enlace copiado', 'تم نسخ الرابط'],
  showPassword: [
    'Показать пароль',
    'Show password',
    'Passwort anzeigen',
    'Mostrar contraseña',
    'إظهار كلمة المرور',
  ],
  sortOrder: ['Порядок', 'Order', 'Reihenfolge', 'Orden', 'الترتيب'],
  ascending: ['По возрастанию', 'Ascending', 'Aufsteigend', 'Ascendente', 'تصاعدي'],
  descending: ['По убыванию', 'Descending', 'Absteigend', 'Descendente', 'تنازلي'],
  hour: ['Часы', 'Hour', 'Stunde', 'Hora', 'الساعة'],
  minute: ['Минуты', 'Minute', 'Minute', 'Minuto', 'الدقيقة'],
  chart: ['График', 'Chart', 'Diagramm', 'Gráfico', 'الرسم البياني'],
  lineChart: ['Линейный график', 'Line chart', 'Liniendiagramm', 'Gráfico de líneas', 'رسم بياني خطي'],
  candleChart: ['Свечной график', 'Candle chart', 'Kerzendiagramm', 'Gráfico de velas', 'رسم بياني بالشموع'],
  locked: ['Не изменяется', 'Locked', 'Gesperrt', 'Bloqueado', 'مقفل'],
  send: ['Отправить', 'Send', 'Senden', 'Enviar', 'إرسال'],
  picture: ['Картинка', 'Picture', 'Bild', 'Imagen', 'صورة'],
  video: ['Видео', 'Video', 'Video', 'Vídeo', 'فيديو'],
  digit: ['Цифра кода', 'Digit of the code', 'Ziffer des Codes', 'Dígito del código', 'رقم من الرمز'],
  // Also shown: the dictionary has no words for it.
  folioGone: [
    'Этого портфеля больше нет. Выберите другой.',
    'This portfolio does not exist any more. Choose another one.',
    'Dieses Portfolio gibt es nicht mehr. Wählen Sie ein anderes.',
    'Esta cartera ya no existe. Elige otra.',
    'هذه المحفظة لم تعد موجودة. اختر محفظة أخرى.',
  ],
} satisfies Record<string, [string, string, string, string, string]>;

/**
 * Follows the table by itself: a new row becomes a valid key, and removing one makes its uses fail
 * to compile. The `!` in the function below has no effect at run time; it holds because each row
 * has five strings and the column is between 0 and 4.
 */
export type SpokenKey = keyof typeof spoken;

/** In English where the language is none of the five. */
export const spokenText = (key: SpokenKey, locale: LangCode): string => spoken[key][columns[locale] ?? 1]!;
