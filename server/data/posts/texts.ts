/**
 * What the posts of one language are written from. {coin} becomes a ticker, {person} a mention and {tag} a hashtag.
 */
type PostTexts = {
  /**
   * Each pair belongs together, as the announcement often answers its title: "Mine" makes sense
   * only after "The portfolio of a coward". searchPosts looks through these two strings and
   * nothing else of a post, joined by a space and in lower case, so "grandmother she asked" finds
   * a post although the words cross the border. Words that occur only in paragraphs are not found.
   */
  titles: [title: string, announcement: string][];
  /**
   * In the lists below, placeholders stand only in paragraphs, so it is mainly these that tie a
   * post to coins, people and hashtags. One paragraph may hold {coin} twice, and topTickers counts
   * every ticker: two different coins get one point each, the same coin twice gets two. Taking
   * placeholders out therefore also thins out the lists of posts by coin.
   */
  paragraphs: string[];
  /**
   * Nothing links a header to certain paragraphs, so each has to be general enough to stand above
   * any of them. One that names a coin or a topic could end up over a text about something else.
   */
  headers: string[];
  /**
   * The second string is plain text, not an account. Whoever should be a real mention belongs in a
   * paragraph as {person}.
   */
  quotes: [quote: string, author: string][];
  /**
   * Each inner array is one complete list, and its order carries meaning: the backup is restored
   * before the rest of the money is sent. Do not merge two inner arrays, as they describe
   * different tasks, such as buying in parts and moving to a new wallet.
   */
  steps: string[][];
  /**
   * Has the same shape as steps, so the type check does not notice when the two are swapped. The
   * difference lies in the content: these entries can be read in any order, but those of one inner
   * array still share a subject.
   */
  points: string[][];
};

/**
 * The fullest set, because English needs the most: with a slot of 1.5 hours, 21 days hold 504 /
 * 1.5 = 336 crowd posts, against 24 titles here. Titles are bound to recur, so a post must be told
 * apart by its id and never by its title. Readers of a language without an edition of its own get
 * these posts too, and the bodies of the first user's sample posts are also written in English.
 */
const en: PostTexts = {
  titles: [
    ['Five things my first bear market taught me', 'I lost money, sleep and one bet. What I kept is worth more.'],
    ['How I explain Bitcoin to my grandmother', 'She asked better questions than most investors I know.'],
    ['A quiet month: what on-chain data really say', 'Fewer transfers, larger sums, older wallets. Let us look closer.'],
    ['My wallet setup, step by step', 'Three devices, one sheet of paper, no drama.'],
    ['Why I stopped trading at night', 'The market never sleeps. I do, since spring.'],
    ['Staking without illusions', 'What is left after fees, inflation and the tax office.'],
    ['The best dashboards that cost nothing', 'Seven pages I open before the first coffee.'],
    ['I ran a node for a year. Here is the bill', 'Electricity, hardware, patience: all the numbers.'],
    ['Reading a white paper in twenty minutes', 'Start at the end. Then look for what is missing.'],
    ['What a bridge does with your coins', 'A drawing, an example, and three questions to ask first.'],
    ['The portfolio of a coward', 'Mine. And it beat most of my friends this year.'],
    ['Fees: the silent partner in every trade', 'I added up all of mine since January. It hurt.'],
    ['Three charts that changed my mind', 'I was sure. Then I looked at the weekly view.'],
    ['A small guide to big words', 'Liquidity, slippage, finality: explained in one breath each.'],
    ['Why small communities win', 'Notes from a meeting with eleven people and one projector.'],
    ['My biggest mistake cost 0.4 ETH', 'One wrong address, one lesson, and a checklist for you.'],
    ['Is it a dip or is it the end?', 'How I decide without asking the internet.'],
    ['Building with volunteers', 'What open-source projects can teach every company.'],
    ['A year of buying every Monday', 'The dullest plan I ever had, with a surprising result.'],
    ['What I look at before I trust an exchange', 'Seven points, from reserves to the tone of the support.'],
    ['Mining in a flat: please do not', 'A love letter to my neighbours, with figures.'],
    ['Questions for the next cycle', 'I have no answers yet. But the questions got better.'],
    ['NFT tickets in practice', 'We sold 300 of them. This is what the guests said.'],
    ['How to read a token release plan', 'Who gets what, when, and why it matters to you.'],
  ],
  paragraphs: [
    'Let me begin with something simple. Most people I talk to know the price of {coin}, and hardly anybody can say what it is for. That is not their fault. We explain it badly.',
    'For two weeks I wrote down every decision. The result was clear: when I was in a hurry, I was wrong. When I slept over it, {coin} was mostly still there in the morning.',
    'A thank-you to {person}, who checked my figures and found two mistakes. What you read here is the second version, and it is a better one.',
    'Compare that with {coin}: fewer users, but they come back every week. I would take a hundred loyal people over ten thousand curious ones at any time.',
    'Of course there is a risk. There always is. The question is whether you know it, whether you can carry it, and whether you would notice if it grew. More on this under {tag}.',
    'I asked around among friends who hold {coin} and {coin}. Nobody had a plan for the day on which they want to sell. Everybody had one for getting rich.',
    'The next part is dry, but it is the most important one. Take a sheet of paper, write your sums down, and keep it where your future self will find it.',
    'If you know a better way, write to me. {person} and I collect ideas and will publish the best ones at the end of the month.',
  ],
  headers: ['Where I come from', 'The numbers', 'What went wrong', 'How to do it', 'What I would change', 'In short'],
  quotes: [
    ['Risk is what is left when you think you have thought of everything.', 'My old maths teacher'],
    ['Buy what you understand. Then try to understand more.', 'Overheard at a meet-up'],
    ['A plan is a letter to yourself on a bad day.', 'Greta'],
  ],
  steps: [
    ['Write down why you buy.', 'Decide how much you can lose.', 'Buy in three parts, not in one.', 'Look again after a month, not after an hour.'],
    ['Set up the new wallet.', 'Send a very small sum.', 'Restore the wallet from the backup.', 'Only then send the rest.'],
  ],
  points: [
    ['Clear fees on the first page', 'People with names and faces', 'A date for the next audit', 'Help that answers within a day'],
    ['Fewer trades', 'Better sleep', 'No regrets so far'],
  ],
};

/**
 * Not a line-by-line translation: there are 12 titles and 6 paragraphs against 24 and 8 in
 * English, and positions differ. The title about trading at night is fourth here and fifth there.
 * An index or a length taken from one language must therefore not be used for another. With a slot
 * of 9 hours, 504 / 9 = 56 posts are listed. The reader is addressed formally, which new sentences
 * should keep up.
 */
const de: PostTexts = {
  titles: [
    ['Fünf Dinge, die mich mein erster Bärenmarkt gelehrt hat', 'Ich verlor Geld, Schlaf und eine Wette. Geblieben ist mehr.'],
    ['Wie ich meiner Oma Bitcoin erkläre', 'Sie stellte bessere Fragen als die meisten Anleger.'],
    ['Meine Wallets, Schritt für Schritt', 'Drei Geräte, ein Blatt Papier, kein Drama.'],
    ['Warum ich nachts nicht mehr handle', 'Der Markt schläft nie. Ich schon, seit dem Frühjahr.'],
    ['Staking ohne Illusionen', 'Was nach Gebühren, Inflation und Finanzamt bleibt.'],
    ['Ein Jahr mit eigenem Node: die Rechnung', 'Strom, Geräte, Geduld: alle Zahlen.'],
    ['Ein White Paper in zwanzig Minuten lesen', 'Fangen Sie hinten an. Dann suchen Sie, was fehlt.'],
    ['Das Portfolio eines Feiglings', 'Meins. Es schlug in diesem Jahr die meisten meiner Freunde.'],
    ['Gebühren, der stille Teilhaber', 'Ich habe meine seit Januar addiert. Es tat weh.'],
    ['Ein Jahr lang jeden Montag gekauft', 'Mein langweiligster Plan mit überraschendem Ergebnis.'],
    ['Mining in der Mietwohnung: bitte nicht', 'Ein Liebesbrief an meine Nachbarn, mit Zahlen.'],
    ['Was ich prüfe, bevor ich einer Börse traue', 'Sieben Punkte, von den Reserven bis zum Ton des Supports.'],
  ],
  paragraphs: [
    'Fangen wir einfach an. Die meisten kennen den Kurs von {coin}, aber kaum jemand kann sagen, wozu er gut ist. Das liegt nicht an ihnen. Wir erklären es schlecht.',
    'Zwei Wochen lang habe ich jede Entscheidung notiert. Das Ergebnis war eindeutig: In Eile lag ich falsch. Und {coin} war am nächsten Morgen meist noch da.',
    'Danke an {person} fürs Nachrechnen. Zwei Fehler sind gefunden, dies ist die zweite, bessere Fassung.',
    'Natürlich gibt es ein Risiko. Die Frage ist, ob man es kennt, tragen kann und merkt, wenn es wächst. Mehr dazu unter {tag}.',
    'Ich habe Freunde gefragt, die {coin} und {coin} halten. Niemand hatte einen Plan für den Tag, an dem verkauft wird.',
    'Der nächste Teil ist trocken, aber der wichtigste. Nehmen Sie ein Blatt Papier und schreiben Sie Ihre Beträge auf.',
  ],
  headers: ['Wie es anfing', 'Die Zahlen', 'Was schiefging', 'So geht es', 'Kurz gesagt'],
  quotes: [['Risiko ist, was übrig bleibt, wenn man glaubt, an alles gedacht zu haben.', 'Mein Mathelehrer'], ['Ein Plan ist ein Brief an sich selbst für schlechte Tage.', 'Greta']],
  steps: [['Aufschreiben, warum man kauft.', 'Festlegen, was man verlieren kann.', 'In drei Teilen kaufen.', 'Nach einem Monat wieder hinsehen.']],
  points: [['Klare Gebühren auf der ersten Seite', 'Menschen mit Namen', 'Ein Termin für die nächste Prüfung']],
};

/**
 * Names put in for the placeholders are not declined, so the sentences are built around them:
 * {person} stands between commas as somebody addressed, and {tag} follows a colon, where no case
 * ending is needed. New paragraphs should leave the same room. The pace equals that of German, 56
 * posts in 21 days from 12 titles, but the ids never meet, because the place of the language is
 * part of each id.
 */
const ru: PostTexts = {
  titles: [
    ['Пять уроков моего первого медвежьего рынка', 'Я потерял деньги, сон и одно пари. Осталось больше.'],
    ['Как я объясняю биткоин бабушке', 'Её вопросы лучше, чем у большинства инвесторов.'],
    ['Мои кошельки, шаг за шагом', 'Три устройства, лист бумаги и никакой драмы.'],
    ['Почему я больше не торгую по ночам', 'Рынок не спит. А я сплю, с весны.'],
    ['Стейкинг без иллюзий', 'Что остаётся после комиссий, инфляции и налогов.'],
    ['Год со своим узлом: сколько это стоило', 'Электричество, железо, терпение — все цифры.'],
    ['Как прочитать white paper за двадцать минут', 'Начните с конца. Потом ищите, чего не хватает.'],
    ['Портфель труса', 'Мой. И в этом году он обогнал почти всех друзей.'],
    ['Комиссии — молчаливый партнёр', 'Сложил все свои с января. Было больно.'],
    ['Год покупок по понедельникам', 'Самый скучный план с неожиданным итогом.'],
    ['Майнинг в квартире: не надо', 'Письмо любви соседям, с цифрами.'],
    ['Что я проверяю, прежде чем доверять бирже', 'Семь пунктов: от резервов до тона поддержки.'],
  ],
  paragraphs: [
    'Начну с простого. Цену {coin} знают почти все, а зачем он нужен, не скажет почти никто. Это не их вина. Мы плохо объясняем.',
    'Две недели я записывал каждое решение. Итог ясен: в спешке я ошибался. А {coin} наутро почти всегда был на месте.',
    'Спасибо, {person}, за проверку расчётов. Нашлись две ошибки, и эта версия лучше первой.',
    'Риск, конечно, есть. Вопрос в том, знаете ли вы его, выдержите ли и заметите ли, если он вырастет. Подробнее: {tag}.',
    'Я спросил друзей, у которых есть {coin} и {coin}. Плана на день продажи не было ни у кого.',
    'Дальше сухая часть, но самая важная. Возьмите лист бумаги и запишите свои суммы.',
  ],
  headers: ['С чего всё началось', 'Цифры', 'Что пошло не так', 'Как это сделать', 'Коротко'],
  quotes: [['Риск — это то, что остаётся, когда кажется, что учтено всё.', 'Мой учитель математики'], ['План — это письмо себе на плохой день.', 'Нина']],
  steps: [['Запишите, зачем покупаете.', 'Решите, сколько готовы потерять.', 'Покупайте тремя частями.', 'Вернитесь к этому через месяц.']],
  points: [['Понятные комиссии на первой странице', 'Люди с именами', 'Дата следующей проверки']],
};

/**
 * Ten titles and five paragraphs serve a slower edition: 504 / 11 is about 45.8, which is rounded
 * up to 46 posts. The set is shorter than the German one and has neither the title about mining
 * nor the one about choosing an exchange. Here the reader is addressed informally, unlike in
 * German, so tone cannot be carried over from one set to the next.
 */
const es: PostTexts = {
  titles: [
    ['Cinco cosas que me enseñó mi primer mercado bajista', 'Perdí dinero, sueño y una apuesta. Gané más.'],
    ['Cómo le explico Bitcoin a mi abuela', 'Hizo mejores preguntas que muchos inversores.'],
    ['Mis carteras, paso a paso', 'Tres aparatos, una hoja de papel y ningún drama.'],
    ['Por qué ya no opero de noche', 'El mercado no duerme. Yo sí, desde primavera.'],
    ['Staking sin ilusiones', 'Lo que queda tras comisiones, inflación e impuestos.'],
    ['Un año con mi propio nodo: la factura', 'Luz, equipo y paciencia: todas las cifras.'],
    ['Leer un white paper en veinte minutos', 'Empieza por el final y busca lo que falta.'],
    ['La cartera de un cobarde', 'La mía. Y este año ganó a casi todos mis amigos.'],
    ['Las comisiones, ese socio callado', 'Sumé las mías desde enero. Dolió.'],
    ['Un año comprando cada lunes', 'Mi plan más aburrido, con sorpresa final.'],
  ],
  paragraphs: [
    'Empiezo por algo sencillo. Casi todos conocen el precio de {coin} y casi nadie sabe para qué sirve. No es culpa suya: lo explicamos mal.',
    'Durante dos semanas anoté cada decisión. El resultado fue claro: con prisa me equivocaba. Y {coin} seguía ahí por la mañana.',
    'Gracias a {person} por revisar mis cuentas. Encontró dos errores; esta versión es mejor.',
    'Claro que hay riesgo. La cuestión es si lo conoces, si puedes con él y si notarías que crece. Más en {tag}.',
    'Pregunté a amigos que tienen {coin} y {coin}. Nadie tenía un plan para el día de vender.',
  ],
  headers: ['Cómo empezó', 'Las cifras', 'Qué salió mal', 'Cómo se hace', 'En resumen'],
  quotes: [['El riesgo es lo que queda cuando crees haber pensado en todo.', 'Mi profesor de matemáticas'], ['Un plan es una carta para un mal día.', 'Sofía']],
  steps: [['Anota por qué compras.', 'Decide cuánto puedes perder.', 'Compra en tres partes.', 'Vuelve a mirar al cabo de un mes.']],
  points: [['Comisiones claras en la primera página', 'Personas con nombre', 'Fecha de la próxima revisión']],
};

/**
 * The smallest set, 8 titles for the slowest edition: 504 / 13 is about 38.8, rounded up to 39
 * posts. The text runs from right to left, so an editor may show braces and punctuation in an
 * unexpected place although the string is in order; move a placeholder only as a whole. In the
 * last paragraph the word for "and" is joined directly to {coin}, as Arabic spelling wants it, so
 * replacing must not depend on a space in front of the brace.
 */
const ar: PostTexts = {
  titles: [
    ['خمسة دروس من أول سوق هابطة لي', 'خسرت مالًا ونومًا ورهانًا. وما بقي أثمن.'],
    ['كيف أشرح بيتكوين لجدتي', 'أسئلتها أفضل من أسئلة معظم المستثمرين.'],
    ['محافظي خطوة بخطوة', 'ثلاثة أجهزة وورقة واحدة ولا قلق.'],
    ['لماذا توقفت عن التداول ليلًا', 'السوق لا تنام. أما أنا فأنام منذ الربيع.'],
    ['قراءة الورقة البيضاء في عشرين دقيقة', 'ابدأ من النهاية ثم ابحث عما ينقص.'],
    ['محفظة شخص حذر', 'محفظتي. وقد تفوقت هذا العام على معظم أصدقائي.'],
    ['الرسوم شريك صامت', 'جمعت كل رسومي منذ يناير. كان ذلك مؤلمًا.'],
    ['عام من الشراء كل اثنين', 'أكثر خططي مللًا بنتيجة مفاجئة.'],
  ],
  paragraphs: [
    'أبدأ بشيء بسيط. يعرف الجميع تقريبًا سعر {coin} ولا يعرف أحد تقريبًا فائدتها. ليس ذنبهم، فنحن نشرحها بشكل سيئ.',
    'كتبت كل قراراتي طوال أسبوعين. كانت النتيجة واضحة: أخطأت حين استعجلت. وكانت {coin} في مكانها صباحًا.',
    'شكرًا {person} على مراجعة حساباتي. هذه النسخة أفضل من الأولى.',
    'هناك مخاطرة بالطبع. والسؤال هل تعرفها وهل تتحملها. المزيد في {tag}.',
    'سألت أصدقاء يملكون {coin} و{coin}. لم تكن لدى أحد خطة ليوم البيع.',
  ],
  headers: ['كيف بدأ الأمر', 'الأرقام', 'ما الذي أخطأ', 'كيف تفعل ذلك', 'باختصار'],
  quotes: [['المخاطرة هي ما يبقى حين تظن أنك فكرت في كل شيء.', 'معلم الرياضيات'], ['الخطة رسالة إلى نفسك ليوم سيئ.', 'ليلى']],
  steps: [['اكتب لماذا تشتري.', 'حدد كم يمكنك أن تخسر.', 'اشترِ على ثلاث دفعات.', 'انظر مجددًا بعد شهر.']],
  points: [['رسوم واضحة في الصفحة الأولى', 'أشخاص بأسمائهم', 'موعد التدقيق المقبل']],
};

/**
 * The order of these keys is part of every crowd post's id. With five languages, id 17 is 17 % 5 =
 * 2, Russian, number 3; if German and Russian changed places, the same id would name a German
 * post. Adding a language even at the end changes the divisor to 6, and 17 would then belong to
 * the new one, number 2. Bookmarks, discussions and reactions go by these ids. A new key also
 * needs an interval in posts.ts: without it, publicPosts serves the English edition and findPost
 * finds none of its posts.
 */
export const postTexts: Record<string, PostTexts> = {en, de, ru, es, ar};
