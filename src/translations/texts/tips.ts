import type {Texts} from './texts';

// First-run tooltips and the request for a rating.

export const tips = {
  'tooltips.MCAlertsTooltip': ['Настройте оповещения о Market Cap, Dominance и объёме', 'Adjust Market Cap, Dominance, and Volume settings', 'Alarme für Market Cap, Dominance und Volumen einstellen', 'Ajusta las alertas de Market Cap, Dominance y volumen', 'اضبط تنبيهات Market Cap وDominance والحجم'],
  'tooltips.next': ['Далее', 'Next', 'Weiter', 'Siguiente', 'التالي'],
  'tooltips.MCFilterTooltip': ['Выберите валюту, период и порядок монет', 'Select currency, time, and coin display options', 'Währung, Zeitraum und Anzeige der Coins wählen', 'Elige divisa, periodo y orden de las monedas', 'اختر العملة والفترة وطريقة عرض العملات'],
  'tooltips.NewsSrcTooltip': ['Настройте ленту из любимых источников', 'Customize your feed from favorite sources', 'Stellen Sie Ihren Feed aus Lieblingsquellen zusammen', 'Personaliza tu feed con tus fuentes favoritas', 'خصّص موجزك من مصادرك المفضلة'],
  'tooltips.NewsCommentsTooltip': ['Обсуждайте новости в комментариях', 'Discuss the news in the comments', 'Diskutieren Sie die News in den Kommentaren', 'Comenta las noticias', 'ناقش الأخبار في التعليقات'],
  'tooltips.NewsSliderTooltip': ['Главное из последних новостей', 'Latest news highlights', 'Das Wichtigste aus den neuesten News', 'Lo más destacado de las últimas noticias', 'أبرز آخر الأخبار'],
  'tooltips.NewsActionsTooltip': ['Действия с новостью', 'Actions with the news', 'Aktionen zur News', 'Acciones con la noticia', 'إجراءات الخبر'],
  'tooltips.CoinActionsTooltip': ['Добавьте монету в портфель, закрепите её или создайте оповещение', 'Add coin to the portfolio, pin and alerts', 'Coin ins Portfolio, anheften und Alarme', 'Añade la moneda a la cartera, fíjala y crea alertas', 'أضف العملة إلى المحفظة أو ثبّتها أو أنشئ تنبيهًا'],
  'tooltips.FolioCreateTooltip': ['Нажмите кнопку, чтобы создать портфель', 'Press the button to create a portfolio', 'Tippen Sie auf die Schaltfläche, um ein Portfolio zu erstellen', 'Pulsa el botón para crear una cartera', 'اضغط على الزر لإنشاء محفظة'],
  'tooltips.FolioAddCoinTooltip': ['Нажмите на значок, чтобы добавить монету в портфель', 'Press the icon to add a coin to portfolio', 'Tippen Sie auf das Symbol, um einen Coin hinzuzufügen', 'Pulsa el icono para añadir una moneda a la cartera', 'اضغط على الأيقونة لإضافة عملة إلى المحفظة'],
  'tooltips.FolioSortTooltip': ['Выберите порядок монет', 'Choose the order of coins', 'Reihenfolge der Coins wählen', 'Elige el orden de las monedas', 'اختر ترتيب العملات'],
  'tooltips.FolioCoinActionsTooltip': ['Добавьте покупку или продажу, действия с монетой', 'Add buy/sell, actions with the coin', 'Kauf oder Verkauf hinzufügen, Aktionen mit dem Coin', 'Añade compras o ventas y otras acciones', 'أضف شراءً أو بيعًا وإجراءات العملة'],
  'tooltips.LangChangeTooltip': ['Нажмите на ссылку, чтобы сменить язык приложения', 'Press the link to change the language of the app', 'Tippen Sie auf den Link, um die Sprache zu ändern', 'Pulsa el enlace para cambiar el idioma de la app', 'اضغط على الرابط لتغيير لغة التطبيق'],
  'tooltips.LayoutSettingsTooltip': ['Настройте тему приложения и размер шрифта', 'Customize the app theme and font size', 'Design und Schriftgröße anpassen', 'Personaliza el tema y el tamaño de letra', 'خصّص مظهر التطبيق وحجم الخط'],
  'tooltips.done': ['Готово', 'Done', 'Fertig', 'Listo', 'تم'],
  'tooltips.NewsSettingsTooltip': ['Настройте рубрики новостей', 'Set up the news categories', 'Rubriken einstellen', 'Configura las categorías de noticias', 'اضبط فئات الأخبار'],
  'tooltips.NewsReactionTooltip': ['Ставьте новостям "лайки" или выбирайте другие реакции', 'Give "likes" to the news or choose other reactions', 'Vergeben Sie "Likes" oder wählen Sie andere Reaktionen', 'Da "me gusta" a las noticias o elige otras reacciones', 'امنح الأخبار "إعجابات" أو اختر تفاعلات أخرى'],
  'tooltips.FolioCoinDragTooltip': ['Удерживайте, чтобы изменить порядок монет', 'Hold to change the coin output order', 'Gedrückt halten, um die Reihenfolge zu ändern', 'Mantén pulsado para cambiar el orden', 'اضغط مطولًا لتغيير ترتيب العملات'],
  'rateUs.button.noThanks': ['НЕТ, СПАСИБО', 'NO, THANK YOU', 'NEIN, DANKE', 'NO, GRACIAS', 'لا، شكرًا'],
  'rateUs.button.notReally': ['НЕ ОЧЕНЬ', 'NOT SO MUCH', 'NICHT SO SEHR', 'NO MUCHO', 'ليس كثيرًا'],
  'rateUs.button.notTell': ['НЕ СКАЖУ', "I WON'T TELL", 'SAGE ICH NICHT', 'NO LO DIRÉ', 'لن أقول'],
  'rateUs.button.yes': ['ДА', 'YES', 'JA', 'SÍ', 'نعم'],
  'rateUs.button.yesSure': ['ДА, КОНЕЧНО', 'YES, OF COURSE', 'JA, GERNE', 'SÍ, CLARO', 'نعم، بالتأكيد'],
  'rateUs.desc.feedback': ['Ваш отзыв', 'Your review', 'Ihre Meinung', 'Tu opinión', 'رأيك'],
  'rateUs.desc.tellWhatExactly': ['Расскажите, пожалуйста, подробнее', 'Please, tell us more', 'Bitte erzählen Sie uns mehr', 'Cuéntanos más, por favor', 'أخبرنا بالمزيد من فضلك'],
  'rateUs.desc': ['Оставите отзыв в', 'How about a review on', 'Wie wäre es mit einer Bewertung im', '¿Qué tal una reseña en', 'ما رأيك بتقييم على'],
  'rateUsQV.desc.enjoying': ['Вам нравится Quorvin?', 'Do you like Quorvin?', 'Gefällt Ihnen Quorvin?', '¿Te gusta Quorvin?', 'هل يعجبك Quorvin؟'],
} satisfies Texts;
