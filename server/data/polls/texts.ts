/** A question's texts: its title, then its answers. */
type Question = [title: string, ...answers: string[]];
/** A poll's texts; what is asked and how stands in `polls.ts`. */
type PollTexts = {title: string; description: string; questions: Question[]};

/** By language, in the order of the polls. */
export const pollTexts: Record<string, PollTexts[]> = {
  en: [
    {title: 'How do you follow the market?', description: 'Three questions, one minute. The answers help us to choose what we build next.', questions: [
      ['How often do you look at prices?', 'Several times a day', 'Once a day', 'Once a week', 'Only when somebody calls me'],
      ['And what happens when they fall?', 'I buy more', 'I wait', 'I sell'],
      ['What do you read most?', 'Bitcoin', 'Altcoins', 'Regulation', 'Security', 'Games & NFT'],
      ['What are you missing in the app?'],
    ]},
    {title: 'Where will Bitcoin be at the end of the year?', description: 'A guess is enough. Nobody will hold it against you.', questions: [
      ['Your guess', 'Higher than today', 'About the same', 'Lower than today'],
    ]},
    {title: 'What shall we build next?', description: 'One pick. We read the result ourselves and tell you what comes of it.', questions: [
      ['Your wish', 'A widget', 'More charts', 'Another language', 'Something quite different'],
    ]},
  ],
  de: [
    {title: 'Wie verfolgen Sie den Markt?', description: 'Drei Fragen, eine Minute. Die Antworten helfen uns bei der Auswahl dessen, was als Nächstes kommt.', questions: [
      ['Wie oft schauen Sie auf die Kurse?', 'Mehrmals am Tag', 'Einmal am Tag', 'Einmal die Woche', 'Nur wenn jemand anruft'],
      ['Und was tun Sie, wenn sie fallen?', 'Nachkaufen', 'Abwarten', 'Verkaufen'],
      ['Was lesen Sie am liebsten?', 'Bitcoin', 'Altcoins', 'Recht', 'Sicherheit', 'Spiele & NFT'],
      ['Was fehlt Ihnen in der App?'],
    ]},
    {title: 'Wo steht Bitcoin am Jahresende?', description: 'Eine Schätzung genügt. Niemand wird Sie darauf festnageln.', questions: [
      ['Ihre Schätzung', 'Höher als heute', 'Etwa gleich', 'Niedriger als heute'],
    ]},
    {title: 'Was sollen wir als Nächstes bauen?', description: 'Eine Stimme. Das Ergebnis lesen wir selbst und berichten, was daraus wird.', questions: [
      ['Ihr Wunsch', 'Ein Widget', 'Mehr Charts', 'Eine weitere Sprache', 'Etwas ganz anderes'],
    ]},
  ],
  ru: [
    {title: 'Как вы следите за рынком?', description: 'Три вопроса, одна минута. Ответы помогут решить, что делать дальше.', questions: [
      ['Как часто вы смотрите на цены?', 'Несколько раз в день', 'Раз в день', 'Раз в неделю', 'Только когда мне позвонят'],
      ['А если они падают?', 'Докупаю', 'Жду', 'Продаю'],
      ['Что вы читаете чаще всего?', 'Биткоин', 'Альткоины', 'Право', 'Безопасность', 'Игры и NFT'],
      ['Чего вам не хватает в приложении?'],
    ]},
    {title: 'Где будет биткоин в конце года?', description: 'Достаточно догадки. Никто не припомнит.', questions: [
      ['Ваш прогноз', 'Выше, чем сегодня', 'Примерно там же', 'Ниже, чем сегодня'],
    ]},
    {title: 'Что нам сделать дальше?', description: 'Один голос. Итог прочитаем сами и расскажем, что из этого выйдет.', questions: [
      ['Ваше желание', 'Виджет', 'Больше графиков', 'Ещё один язык', 'Что-то совсем другое'],
    ]},
  ],
  es: [
    {title: '¿Cómo sigues el mercado?', description: 'Tres preguntas, un minuto. Las respuestas nos ayudan a decidir qué haremos después.', questions: [
      ['¿Cada cuánto miras los precios?', 'Varias veces al día', 'Una vez al día', 'Una vez a la semana', 'Solo cuando me llaman'],
      ['¿Y cuando bajan?', 'Compro más', 'Espero', 'Vendo'],
      ['¿Qué lees más?', 'Bitcoin', 'Altcoins', 'Regulación', 'Seguridad', 'Juegos y NFT'],
      ['¿Qué echas de menos en la aplicación?'],
    ]},
    {title: '¿Dónde estará Bitcoin a final de año?', description: 'Basta con una intuición. Nadie te lo echará en cara.', questions: [
      ['Tu apuesta', 'Más alto que hoy', 'Más o menos igual', 'Más bajo que hoy'],
    ]},
    {title: '¿Qué construimos ahora?', description: 'Un voto. Leeremos el resultado y te contaremos qué sale de ahí.', questions: [
      ['Tu deseo', 'Un widget', 'Más gráficos', 'Otro idioma', 'Algo muy distinto'],
    ]},
  ],
  ar: [
    {title: 'كيف تتابع السوق؟', description: 'ثلاثة أسئلة في دقيقة واحدة. تساعدنا الإجابات على اختيار ما سنبنيه لاحقًا.', questions: [
      ['كم مرة تنظر إلى الأسعار؟', 'عدة مرات في اليوم', 'مرة في اليوم', 'مرة في الأسبوع', 'فقط حين يتصل بي أحد'],
      ['وماذا تفعل حين تنخفض؟', 'أشتري المزيد', 'أنتظر', 'أبيع'],
      ['ماذا تقرأ أكثر؟', 'بيتكوين', 'العملات البديلة', 'التنظيم', 'الأمان', 'الألعاب'],
      ['ما الذي ينقصك في التطبيق؟'],
    ]},
    {title: 'أين ستكون بيتكوين في نهاية العام؟', description: 'يكفي التخمين. لن يحاسبك أحد.', questions: [
      ['توقعك', 'أعلى من اليوم', 'كما هي تقريبًا', 'أقل من اليوم'],
    ]},
    {title: 'ماذا نبني بعد ذلك؟', description: 'صوت واحد. سنقرأ النتيجة ونخبرك بما سينتج عنها.', questions: [
      ['أمنيتك', 'أداة للشاشة الرئيسية', 'رسوم بيانية أكثر', 'لغة أخرى', 'شيء مختلف تمامًا'],
    ]},
  ],
};
