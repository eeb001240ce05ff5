/*
 * Turns a fixed table of texts into complete small HTML documents, one for each type of page, in a
 * single language. A call walks over the table, lets textIn choose the text, splits it into
 * paragraphs and wraps these in a document that carries its own styles. The result is an object
 * with the keys of the table, such as about or privacy-policy, and the HTML strings as values. No
 * result is kept between calls, so each call builds the whole set again.
 */
import {textIn, type Texts} from './languages';

/**
 * Goes inline into every document, so a page has no stylesheet to load. Dark text is the default
 * and the class dark on the body makes it light. No background is set for either, so the surface
 * behind the page has to suit the theme. The side padding is equal left and right and therefore
 * also fits text that runs from right to left.
 */
const styles =
  'body{margin:0;padding:16px;font-family:Inter,system-ui,sans-serif;font-size: 16px;line-height:1.5;color:#1d2433}.dark{color:#e4e8f1}p{margin:0 0 16px}';

/** Each page is one text; an empty line begins a paragraph. */
const pages: Record<string, Texts> = {
  about: [
    'Quorvin brings the news and the figures of the crypto market together with your own portfolio.\n\nWe read hundreds of sources in five languages, so that you need to open only one app. What you hold, and what you think of it, stays yours.',
    'Quorvin vereint News und Kurse des Kryptomarkts mit Ihrem eigenen Portfolio.\n\nWir lesen Hunderte Quellen in fünf Sprachen, damit Sie nur eine App öffnen müssen. Was Sie besitzen und was Sie davon halten, gehört Ihnen.',
    'Quorvin объединяет новости и цифры крипторынка с вашим портфелем.\n\nМы читаем сотни источников на пяти языках, чтобы вам хватало одного приложения. То, чем вы владеете и что об этом думаете, остаётся вашим.',
    'Quorvin reúne las noticias y las cifras del mercado cripto con tu propia cartera.\n\nLeemos cientos de fuentes en cinco idiomas para que te baste con una aplicación. Lo que tienes y lo que opinas sigue siendo tuyo.',
    'يجمع Quorvin أخبار سوق العملات المشفرة وأرقامها مع محفظتك الخاصة.\n\nنقرأ مئات المصادر بخمس لغات حتى يكفيك تطبيق واحد. وما تملكه وما تفكر فيه يبقى لك.',
  ],
  disclaimer: [
    'Nothing in this app is investment advice. Prices and figures come from third parties and may be late or wrong.\n\nCrypto-currencies can lose all their value. Invest only what you can afford to lose.',
    'Nichts in dieser App ist eine Anlageberatung. Kurse und Zahlen stammen von Dritten und können verspätet oder falsch sein.\n\nKryptowährungen können ihren gesamten Wert verlieren. Investieren Sie nur, was Sie entbehren können.',
    'Ничто в этом приложении не является инвестиционным советом. Цены и цифры предоставлены третьими лицами, они могут запаздывать или быть неверными.\n\nКриптовалюты могут полностью обесцениться. Вкладывайте только то, что готовы потерять.',
    'Nada en esta aplicación es un consejo de inversión. Los precios y las cifras vienen de terceros y pueden llegar tarde o ser erróneos.\n\nLas criptomonedas pueden perder todo su valor. Invierte solo lo que puedas permitirte perder.',
    'لا شيء في هذا التطبيق يعد نصيحة استثمارية. الأسعار والأرقام من أطراف أخرى وقد تتأخر أو تكون خاطئة.\n\nقد تفقد العملات المشفرة قيمتها كلها. استثمر فقط ما يمكنك تحمل خسارته.',
  ],
  'privacy-policy': [
    'We store what the app needs to work for you: your account, your settings, your portfolios and what you write.\n\nWe never sell data. You can delete your account with everything in it at any time in the settings.',
    'Wir speichern, was die App für Sie braucht: Ihr Konto, Ihre Einstellungen, Ihre Portfolios und Ihre Beiträge.\n\nWir verkaufen keine Daten. Sie können Ihr Konto jederzeit in den Einstellungen mit allem Inhalt löschen.',
    'Мы храним то, что нужно приложению для работы: ваш аккаунт, настройки, портфели и ваши тексты.\n\nМы никогда не продаём данные. Удалить аккаунт со всем содержимым можно в любой момент в настройках.',
    'Guardamos lo que la aplicación necesita para servirte: tu cuenta, tus ajustes, tus carteras y lo que escribes.\n\nNunca vendemos datos. Puedes borrar tu cuenta con todo su contenido en los ajustes.',
    'نحفظ ما يحتاج إليه التطبيق ليعمل لأجلك: حسابك وإعداداتك ومحافظك وما تكتبه.\n\nلا نبيع البيانات أبدًا. يمكنك حذف حسابك بكل ما فيه من الإعدادات في أي وقت.',
  ],
  'personal-data': [
    'With your account you agree that we process your e-mail address, your nickname and your profile.\n\nYou may see, correct and delete these data, and take back your agreement at any time.',
    'Mit Ihrem Konto stimmen Sie zu, dass wir Ihre E-Mail-Adresse, Ihren Spitznamen und Ihr Profil verarbeiten.\n\nSie können diese Daten einsehen, berichtigen und löschen und Ihre Zustimmung jederzeit widerrufen.',
    'Создавая аккаунт, вы соглашаетесь на обработку адреса почты, псевдонима и профиля.\n\nВы можете посмотреть, исправить и удалить эти данные, а также отозвать согласие в любое время.',
    'Con tu cuenta aceptas que tratemos tu correo, tu apodo y tu perfil.\n\nPuedes ver, corregir y borrar estos datos, y retirar tu permiso cuando quieras.',
    'بإنشاء حسابك توافق على معالجة بريدك الإلكتروني واسمك المستعار وملفك.\n\nيمكنك الاطلاع على هذه البيانات وتصحيحها وحذفها وسحب موافقتك في أي وقت.',
  ],
  'public-offer': [
    'The app is free. By using it you accept the rules of the community: be fair, be honest, and leave out advertising.\n\nWhoever breaks the rules again and again loses the right to comment.',
    'Die App ist kostenlos. Mit der Nutzung akzeptieren Sie die Regeln der Gemeinschaft: fair bleiben, ehrlich sein, keine Werbung.\n\nWer die Regeln wiederholt bricht, darf nicht mehr kommentieren.',
    'Приложение бесплатное. Пользуясь им, вы принимаете правила сообщества: уважение, честность и никакой рекламы.\n\nТот, кто снова и снова нарушает правила, теряет право комментировать.',
    'La aplicación es gratuita. Al usarla aceptas las reglas de la comunidad: respeto, honradez y nada de publicidad.\n\nQuien rompe las reglas una y otra vez pierde el derecho a comentar.',
    'التطبيق مجاني. باستخدامه تقبل قواعد المجتمع: الاحترام والصدق وعدم الإعلان.\n\nمن يخالف القواعد مرارًا يفقد حق التعليق.',
  ],
  'farming-privacy-policy': [
    'The game counts your points and keeps the wallet address that you enter.\n\nWe use both only to reward you, and delete them together with your account.',
    'Das Spiel zählt Ihre Punkte und speichert die Wallet-Adresse, die Sie eingeben.\n\nWir verwenden beides nur für Ihre Belohnung und löschen es zusammen mit Ihrem Konto.',
    'Игра считает ваши очки и хранит адрес кошелька, который вы указали.\n\nМы используем их только для наград и удаляем вместе с аккаунтом.',
    'El juego cuenta tus puntos y guarda la dirección de la cartera que indicas.\n\nUsamos ambos solo para recompensarte y los borramos junto con tu cuenta.',
    'تحسب اللعبة نقاطك وتحفظ عنوان المحفظة الذي تدخله.\n\nنستخدمهما لمكافأتك فقط، ونحذفهما مع حسابك.',
  ],
};

/**
 * An entry added to the table appears in the result under its own key with no change here. The
 * arrays carry no language names: their order is English, German, Russian, Spanish, Arabic, and a
 * new page has to keep it, or readers would get a text in the wrong language.
 */
export const policyPages = (language: string) =>
  Object.fromEntries(
    Object.entries(pages).map(([type, texts]) => {
      // The choice is made page by page, so every entry of the table needs its own full set of
      // translations.
      const text = textIn(language, texts);
      // Two line breaks in a row separate paragraphs, so the about text becomes two p elements. A
      // single line break would stay inside its paragraph, where HTML shows it as a space. The
      // text enters the markup as it stands, so a literal ampersand or angle bracket in a
      // translation has to be written as an entity.
      const paragraphs = text.split('\n\n').map(each => `<p>${each}</p>`);
      // Arabic is the one language of the table written from right to left. Set on the html
      // element, the direction governs the alignment and the order of punctuation in the whole
      // page. The comparison is with the exact code, so a longer form such as ar-EG gives ltr.
      const direction = language === 'ar' ? 'rtl' : 'ltr';
      // A pair of key and document, as Object.fromEntries expects. The mark #theme# is left in the
      // class for whoever shows the page to replace; put dark there and the light text colour
      // applies, while any other word keeps the default. The viewport line makes phones lay the
      // page out at their own width instead of a wide desktop one that they would shrink.
      return [
        type,
        `<!doctype html><html dir="${direction}"><meta name="viewport" content="width=device-width"><style>${styles}</style><body class="#theme#">${paragraphs.join('')}</body></html>`,
      ];
    }),
  );
