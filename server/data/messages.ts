/*
 * Holds the texts that the server sends to users, and finds one by its code. The place in a row
 * decides the language: `textIn` looks the language up in `languageCodes`, which runs en, de, ru,
 * es, ar, and takes the text at the same index. A row in another order would still compile, as all
 * five are plain strings, but users would read the wrong language; a missing text is a type error.
 * The columns behind `dictionary` run en, de, es, ar, ru, so rows can't be copied from one to the
 * other unchanged.
 */
import {textIn, type Texts} from './languages';

/** What users read when the server refuses, or has done, something. */
const messages: Record<string, Texts> = {
  'error.unauthorized': ['Please sign in again.', 'Bitte melden Sie sich erneut an.', 'Войдите ещё раз.', 'Inicia sesión de nuevo.', 'يرجى تسجيل الدخول مرة أخرى.'],
  'error.sign_in': ['The e-mail address or the password is wrong.', 'E-Mail-Adresse oder Passwort ist falsch.', 'Неверный адрес почты или пароль.', 'El correo o la contraseña no son correctos.', 'البريد الإلكتروني أو كلمة المرور غير صحيحة.'],
  'error.client_disabled': ['This account is blocked.', 'Dieses Konto ist gesperrt.', 'Этот аккаунт заблокирован.', 'Esta cuenta está bloqueada.', 'هذا الحساب محظور.'],
  'error.your_account_has_been_deleted': ['This account is being deleted.', 'Dieses Konto wird gerade gelöscht.', 'Этот аккаунт удаляется.', 'Esta cuenta se está eliminando.', 'هذا الحساب قيد الحذف.'],
  'error.email_taken': ['There is already an account with this address.', 'Zu dieser Adresse gibt es schon ein Konto.', 'Аккаунт с этим адресом уже есть.', 'Ya hay una cuenta con este correo.', 'يوجد حساب بهذا البريد بالفعل.'],
  'error.email_unknown': ['There is no account with this address.', 'Zu dieser Adresse gibt es kein Konto.', 'Аккаунта с этим адресом нет.', 'No hay ninguna cuenta con este correo.', 'لا يوجد حساب بهذا البريد.'],
  'error.email_invalid': ['This is not an e-mail address.', 'Das ist keine E-Mail-Adresse.', 'Это не адрес почты.', 'Esto no es un correo válido.', 'هذا ليس بريدًا إلكترونيًا صالحًا.'],
  'error.nickname_taken': ['This nickname is taken.', 'Dieser Spitzname ist vergeben.', 'Этот псевдоним занят.', 'Este apodo ya está en uso.', 'هذا الاسم مستخدم.'],
  'error.password_weak': ['The password is too weak.', 'Das Passwort ist zu schwach.', 'Пароль слишком простой.', 'La contraseña es demasiado débil.', 'كلمة المرور ضعيفة جدًا.'],
  'error.code': ['This code is not right.', 'Dieser Code stimmt nicht.', 'Неверный код.', 'El código no es correcto.', 'هذا الرمز غير صحيح.'],
  'error.add_comment_block_in_comment': ['You cannot comment at the moment.', 'Sie können zurzeit nicht kommentieren.', 'Сейчас вы не можете комментировать.', 'Ahora no puedes comentar.', 'لا يمكنك التعليق حاليًا.'],
  'error.too_late': ['It is too late for this change.', 'Für diese Änderung ist es zu spät.', 'Изменить это уже нельзя.', 'Es tarde para este cambio.', 'فات الأوان على هذا التغيير.'],
  'error.forbidden': ['This is not yours to change.', 'Das können Sie nicht ändern.', 'Вы не можете это изменить.', 'No puedes cambiar esto.', 'لا يمكنك تغيير هذا.'],
  'error.not_found': ['This does not exist any more.', 'Das gibt es nicht mehr.', 'Этого больше нет.', 'Esto ya no existe.', 'هذا لم يعد موجودًا.'],
  'error.empty': ['Something is missing.', 'Es fehlt etwas.', 'Чего-то не хватает.', 'Falta algo.', 'هناك شيء ناقص.'],
  'error.quantity': ['The quantity or the price is not possible.', 'Menge oder Preis sind nicht möglich.', 'Такое количество или цена невозможны.', 'La cantidad o el precio no son posibles.', 'الكمية أو السعر غير ممكن.'],
  'error.claim': ['There is nothing to claim yet.', 'Noch gibt es nichts abzuholen.', 'Пока нечего забирать.', 'Aún no hay nada que reclamar.', 'لا يوجد ما يمكن تحصيله بعد.'],
  'password.changed': ['Your password has been changed.', 'Ihr Passwort wurde geändert.', 'Пароль изменён.', 'Tu contraseña se ha cambiado.', 'تم تغيير كلمة المرور.'],
};

/**
 * The default applies when `language` is undefined, so a caller without one passes undefined in
 * the first place. Only the exact lower-case codes match: 'ru' has index 2 and gives the Russian
 * text, while 'RU' or 'de-AT' isn't found, and its -1 is raised to 0, English. A code without a
 * row, say 'error.other', gives undefined; the compiler doesn't catch a misspelt one, because the
 * table's keys are typed as plain strings.
 */
export const messageIn = (language = 'en', code: string): string | undefined =>
  messages[code] && textIn(language, messages[code]);
