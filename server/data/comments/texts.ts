/** What people write: an opinion, often followed by a second sentence; answers; and now and then somebody's essay. */
type CommentTexts = {openings: string[]; followings: string[]; answers: string[]; essays: string[]};

/**
 * English is also the fallback: crowdComment and answerTo use it when a thread's language has no
 * set here, and sampleComments reads it directly. An ordinary crowd comment is one opening,
 * followed in 60 percent of cases by a space and one following, while sampleComments joins both
 * every time. The two are drawn without regard to each other, so an opening has to work alone and
 * before whatever comes next: "Finally." may become "Finally. Patience pays." Entries bring their
 * own closing punctuation, since the join adds nothing but the space.
 */
const en: CommentTexts = {
  openings: [
    'Finally.', 'About time!', 'I am not convinced.', 'Great article, thank you.', 'Has anybody tried this already?',
    'My bank would need three years for that.', 'Same story as two years ago.', 'This is bigger than it looks.',
    'I sold last week. Of course I did.', 'Bought a little more this morning.', 'The headline promises more than the text.',
    'Good news for small holders.', 'Let us see how long that lasts.', 'My neighbour works there and says the same.',
    'Numbers first, cheers later.', 'Nice, but what about the fees?', 'I would wait for the first audit.',
    'And the price? Does nothing.', 'People laughed when I said this in spring.', 'Not your keys, not your coins.',
    'I read it twice and still have questions.', 'Please more articles like this one.', 'Honestly, who needs that?',
    'We tried it at work. Went better than expected.', 'A step in the right direction.', 'This will not age well.',
    'Interesting that nobody mentions the costs.', 'My first thought: too good to be true.', 'I hold since 2017 and just keep watching.',
    'The charts say something else.', 'Works for me so far.', 'Was about to write the same.', 'Can somebody explain this to a beginner?',
    'Three cheers for the developers.', 'Sounds like marketing to me.', 'I like that they show the numbers.',
    'Wake me up when it is finished.', 'Underrated news.', 'They should have asked the community first.', 'Old news, but well written.',
    'I changed my mind about this.', 'Where is the catch?', 'Volume tells the true story here.', 'Slowly, but surely.',
  ],
  followings: [
    'Been waiting for this since spring.', 'Ask me again in a year.', 'But I am happy to be proved wrong.', 'The rest is noise.',
    'Support answered within a day, by the way.', 'Fees are what decides in the end.', 'Just do not bet your rent on it.',
    'My plan stays the same.', 'The team has delivered so far.', 'Last time it took them six months longer.', 'Patience pays.',
    'I will test it with a small sum first.', 'Maybe that is exactly the point.', 'Does anybody have a source for that?',
    'The weekend will show.', 'And no, this is not advice.', 'Everything else is wishful thinking.', 'We will talk again at Christmas.',
    'At least somebody is building something.', 'In my country it is still not allowed.', 'The second paragraph says it all.',
    'I wrote to them and got no answer.', 'Good luck to everybody who is in.', 'Small steps are fine with me.',
    'My wallet app does not support it yet.', 'It depends on how many take part.', 'Remember the last outage?', 'Still better than nothing.',
    'I have seen worse ideas succeed.', 'Liquidity is the real question.', 'Keep an eye on the details.', 'That would surprise me.',
  ],
  answers: [
    'Exactly my thought.', 'I see it the other way round.', 'Do you have a link?', 'It says so in the third paragraph.', 'Thanks, that helps!',
    'Not quite: that only holds for new accounts.', 'Ha, same here.', 'Then try it with a small sum.', 'You are right, I had overlooked that.',
    'And what if it does not work out?', 'Give it a month.', 'Good point.', 'That was true last year. They changed it.', 'I would not be so sure.',
    'Depends on where you live.', 'Well said.',
  ],
  essays: [
    'Let me add something from practice, because I have worked in this field for a few years. What sounds simple in the article is the result of a long row of compromises. Every party wants the advantages, nobody wants the liability. The technology was never the problem: we had a working prototype after six weeks. What took two years were contracts, insurance, and the question of who picks up the phone at three in the morning.\n\nThat is why I am careful with big words. If they manage to run this for half a year without an incident, I will be the first to applaud. Until then I keep my coins where they are, watch the figures, and recommend the same to my friends. And to everybody who is new here: do not let yourself be rushed. There is always a next chance, but your savings you have only once.',
    'I keep a small table of such announcements. Since January there have been 31 of them. Eleven were on time, nine came late, and of the rest nobody has heard again. That is not meant to be mean: building things is hard, and honest dates are even harder.\n\nWhat separates the good ones? They show something that you can try yourself, they name the people who are responsible, and they answer questions that hurt. Measured by that, this one does not look bad at all. I give it two out of three points and will come back in spring to count again.',
  ],
};

/**
 * The lists need not match the English ones in length or order, because pick receives the list of
 * the chosen language and no position is shared between translations. Crowd comments are not
 * stored: crowdComment builds the text again whenever one is asked for. Adding, removing or moving
 * an entry can therefore change what comments under existing articles say. Their ids, authors and
 * dates stay as they are, since those come from the thread and the index, not from the texts. What
 * users write is kept as its own string and is unaffected.
 */
const de: CommentTexts = {
  openings: [
    'Endlich.', 'Wurde auch Zeit!', 'Mich überzeugt das nicht.', 'Guter Artikel, danke.', 'Hat das schon jemand ausprobiert?', 'Meine Bank bräuchte dafür drei Jahre.',
    'Das hatten wir vor zwei Jahren schon mal.', 'Das ist größer, als es aussieht.', 'Letzte Woche verkauft. Natürlich.', 'Heute früh noch etwas nachgekauft.',
    'Gute Nachricht für Kleinanleger.', 'Mal sehen, wie lange das hält.', 'Und die Gebühren?', 'Ich warte auf die erste Prüfung.', 'Der Kurs macht wieder nichts.',
    'Zweimal gelesen, trotzdem Fragen.', 'Bitte mehr solche Artikel.', 'Ehrlich, wer braucht das?', 'Ein Schritt in die richtige Richtung.', 'Klingt nach Werbung.',
    'Kann das jemand einem Anfänger erklären?', 'Läuft bei mir bisher gut.', 'Wo ist der Haken?', 'Wird unterschätzt.',
  ],
  followings: [
    'Darauf warte ich seit dem Frühjahr.', 'Fragt mich in einem Jahr noch mal.', 'Ich lasse mich aber gern überraschen.', 'Der Rest ist Lärm.', 'Am Ende entscheiden die Gebühren.',
    'Nur bitte nicht die Miete darauf setzen.', 'Mein Plan bleibt der gleiche.', 'Geduld zahlt sich aus.', 'Ich teste es erst mit einem kleinen Betrag.', 'Gibt es dafür eine Quelle?',
    'Das Wochenende wird es zeigen.', 'Und nein, das ist kein Rat.', 'Immerhin baut jemand etwas.', 'Der zweite Absatz sagt alles.', 'Kleine Schritte reichen mir.', 'Das würde mich wundern.',
  ],
  answers: [
    'Genau mein Gedanke.', 'Ich sehe es umgekehrt.', 'Hast du einen Link?', 'Steht im dritten Absatz.', 'Danke, das hilft!', 'Stimmt, das hatte ich übersehen.', 'Guter Punkt.', 'Da wäre ich nicht so sicher.', 'Gib dem Ganzen einen Monat.', 'Kommt darauf an, wo du wohnst.',
  ],
  essays: [
    'Ein paar Worte aus der Praxis, denn ich arbeite seit Jahren in dem Bereich. Was im Artikel einfach klingt, ist das Ergebnis vieler Kompromisse. Alle wollen die Vorteile, niemand die Haftung. Die Technik war nie das Problem: Nach sechs Wochen lief der Prototyp. Zwei Jahre dauerten die Verträge, die Versicherung und die Frage, wer nachts um drei ans Telefon geht.\n\nDeshalb bin ich mit großen Worten vorsichtig. Läuft das ein halbes Jahr ohne Zwischenfall, klatsche ich als Erster. Bis dahin bleiben meine Coins, wo sie sind.',
  ],
};

/**
 * Entries of answers serve two callers: crowdComment, when a comment points back to an earlier
 * one, and answerTo, for the reply to something a user wrote. Both take one entry without a
 * following, and neither looks at the text being answered, so an answer has to fit below an
 * opinion, a question or an essay. The crowd points back 1 to 14 places: a draw of 0.5 gives 1 +
 * floor(0.25 * 14) = 4, so comment 10 would answer comment 6, with a chance of 35 percent. Where
 * that reaches before the first comment, an opinion is written instead.
 */
const ru: CommentTexts = {
  openings: [
    'Наконец-то.', 'Давно пора!', 'Меня это не убеждает.', 'Хорошая статья, спасибо.', 'Кто-нибудь уже пробовал?', 'Моему банку на это нужно три года.', 'Два года назад обещали то же самое.',
    'Новость важнее, чем кажется.', 'Продал на прошлой неделе. Ну конечно.', 'С утра докупил ещё немного.', 'Хорошая новость для небольших держателей.', 'Посмотрим, надолго ли.', 'А комиссии?',
    'Подожду первой проверки.', 'А цена стоит на месте.', 'Прочитал дважды, вопросы остались.', 'Больше бы таких статей.', 'Честно, кому это нужно?', 'Шаг в верную сторону.', 'Похоже на рекламу.',
    'Объясните новичку, пожалуйста.', 'У меня пока всё работает.', 'В чём подвох?', 'Недооценённая новость.',
  ],
  followings: [
    'Жду этого с весны.', 'Спросите меня через год.', 'Но буду рад ошибиться.', 'Остальное — шум.', 'В конце концов всё решат комиссии.', 'Только не ставьте на это последние деньги.', 'Мой план не меняется.', 'Терпение окупается.',
    'Сначала попробую на маленькой сумме.', 'Есть источник?', 'Выходные покажут.', 'И нет, это не совет.', 'Хоть кто-то что-то строит.', 'Во втором абзаце всё сказано.', 'Мне хватает и маленьких шагов.', 'Я бы удивился.',
  ],
  answers: [
    'Именно так и подумал.', 'А я вижу наоборот.', 'Есть ссылка?', 'Об этом в третьем абзаце.', 'Спасибо, помогло!', 'Верно, я это пропустил.', 'Хорошее замечание.', 'Я бы не был так уверен.', 'Дайте им месяц.', 'Зависит от того, где вы живёте.',
  ],
  essays: [
    'Добавлю из практики, я работаю в этой области не первый год. То, что в статье звучит просто, — результат длинной цепочки компромиссов. Преимуществ хотят все, ответственности — никто. Техника никогда не была проблемой: прототип заработал через шесть недель. Два года ушло на договоры, страховку и вопрос, кто возьмёт трубку в три часа ночи.\n\nПоэтому я осторожен с громкими словами. Если полгода всё проработает без происшествий, первым буду аплодировать. А пока мои монеты остаются там, где лежат.',
  ],
};

/**
 * An essay is chosen when the draw for the kind falls below 0.02, about once in fifty comments,
 * and this is tested before answer or opinion. An essay can therefore also stand as the answer to
 * another comment. With one entry in the list, every Spanish essay reads the same: a thread at its
 * limit of 1000 crowd comments would draw it about 20 times. The doubled line break separates
 * paragraphs and reaches the record unchanged. Deletion is decided after the text has been drawn,
 * and then replaces it with an empty string.
 */
const es: CommentTexts = {
  openings: [
    'Por fin.', '¡Ya era hora!', 'No me convence.', 'Buen artículo, gracias.', '¿Alguien lo ha probado ya?', 'Mi banco tardaría tres años.', 'Hace dos años dijeron lo mismo.', 'Es más importante de lo que parece.', 'Vendí la semana pasada. Cómo no.',
    'Esta mañana compré un poco más.', 'Buena noticia para los pequeños.', 'A ver cuánto dura.', '¿Y las comisiones?', 'Espero a la primera auditoría.', 'Y el precio, quieto.', 'Lo leí dos veces y sigo con dudas.', 'Más artículos así, por favor.',
    'Suena a publicidad.', 'Un paso en la buena dirección.', '¿Me lo explica alguien?', '¿Dónde está la trampa?', 'A mí me funciona.',
  ],
  followings: [
    'Lo esperaba desde primavera.', 'Pregúntame dentro de un año.', 'Ojalá me equivoque.', 'Lo demás es ruido.', 'Al final deciden las comisiones.', 'Pero no te juegues el alquiler.', 'Mi plan no cambia.', 'La paciencia compensa.', 'Lo probaré con poco dinero.',
    '¿Hay alguna fuente?', 'El fin de semana lo dirá.', 'Y no, no es un consejo.', 'Al menos alguien construye algo.', 'Me bastan los pasos pequeños.', 'Me sorprendería.',
  ],
  answers: [
    'Justo lo que pensé.', 'Yo lo veo al revés.', '¿Tienes un enlace?', 'Lo dice el tercer párrafo.', '¡Gracias, me ayuda!', 'Cierto, no lo había visto.', 'Buen punto.', 'No estaría tan seguro.', 'Dales un mes.', 'Depende de dónde vivas.',
  ],
  essays: [
    'Añado algo desde la práctica, porque llevo años en este sector. Lo que en el artículo suena sencillo es fruto de muchos acuerdos. Todos quieren las ventajas y nadie la responsabilidad. La técnica nunca fue el problema: el prototipo funcionaba a las seis semanas. Lo que llevó dos años fueron los contratos, el seguro y saber quién contesta al teléfono a las tres de la madrugada.\n\nPor eso voy con cuidado. Si aguantan medio año sin incidentes, seré el primero en aplaudir.',
  ],
};

/**
 * The strings are stored in reading order, so joining opening, space and following puts the
 * opening first for readers of right-to-left text as well, even if an editor displays these lines
 * differently. Commas inside the sentences are Arabic ones, while those between entries must
 * remain the plain commas of the syntax. This is the smallest set: 21 openings and 14 followings
 * make 21 * 14 = 294 pairs, plus 21 openings alone, so 315 different opinions. A long thread will
 * repeat some, which nothing in crowdComment prevents.
 */
const ar: CommentTexts = {
  openings: [
    'أخيرًا.', 'حان الوقت!', 'لست مقتنعًا.', 'مقال جيد، شكرًا.', 'هل جربه أحد؟', 'سيحتاج بنكي إلى ثلاث سنوات.', 'قالوا الشيء نفسه قبل عامين.', 'الخبر أهم مما يبدو.', 'بعت الأسبوع الماضي. طبعًا.', 'اشتريت القليل هذا الصباح.', 'خبر سار لصغار المالكين.',
    'لنرَ كم سيدوم ذلك.', 'وماذا عن الرسوم؟', 'سأنتظر أول تدقيق.', 'والسعر لا يتحرك.', 'قرأته مرتين وما زالت لدي أسئلة.', 'المزيد من هذه المقالات من فضلكم.', 'يبدو كإعلان.', 'خطوة في الاتجاه الصحيح.', 'أين الخدعة؟', 'يعمل معي جيدًا حتى الآن.',
  ],
  followings: [
    'أنتظر هذا منذ الربيع.', 'اسألوني بعد عام.', 'وأتمنى أن أكون مخطئًا.', 'والباقي ضجيج.', 'في النهاية الرسوم هي الحكم.', 'لكن لا تخاطر بإيجار بيتك.', 'خطتي لم تتغير.', 'الصبر يؤتي ثماره.', 'سأجربه بمبلغ صغير أولًا.', 'هل من مصدر؟', 'سنرى في نهاية الأسبوع.', 'وهذه ليست نصيحة.', 'على الأقل هناك من يبني.', 'تكفيني الخطوات الصغيرة.',
  ],
  answers: ['هذا ما فكرت فيه.', 'أرى العكس.', 'هل لديك رابط؟', 'مذكور في الفقرة الثالثة.', 'شكرًا، أفادني ذلك!', 'صحيح، لم أنتبه.', 'ملاحظة جيدة.', 'لست متأكدًا من ذلك.', 'امنحهم شهرًا.', 'يعتمد على مكان إقامتك.'],
  essays: [
    'أضيف شيئًا من الواقع لأنني أعمل في هذا المجال منذ سنوات. ما يبدو بسيطًا في المقال هو نتيجة تنازلات كثيرة. الجميع يريد المزايا ولا أحد يريد المسؤولية. لم تكن التقنية هي المشكلة يومًا: عمل النموذج الأول بعد ستة أسابيع. أما العقود والتأمين فاستغرقا عامين.\n\nلذلك أتعامل بحذر مع الكلمات الكبيرة. إن مر نصف عام بلا مشكلة فسأكون أول المصفقين.',
  ],
};

/**
 * The keys are the language codes that threads carry, and the shorthand takes them from the
 * constants' names, so renaming a constant changes its key. The type accepts any string as a key
 * and does not reveal a missing language; the callers in thread.ts handle that with ?? and take
 * English. The entry en itself has no such substitute and must stay. A new language needs a
 * constant with all four lists and its name here. Each list needs at least one entry, as no caller
 * checks for an empty one before calling pick.
 */
export const commentTexts: Record<string, CommentTexts> = {en, de, ru, es, ar};
