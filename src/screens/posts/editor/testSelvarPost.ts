/*
 * Builds a sample post in the shape that the editor works with. The blocks are written as the
 * server's type has them, without uids, and each gets one when the module is first loaded. Whoever
 * imports the post shares the same objects, so a change has to make new blocks instead of writing
 * into these.
 */
import {AppConstants} from '#/constants/AppConstants';
import {generateUID} from '#/platform/running/generateUID';
import type {ApiBlock, PostBlock, TextTag} from '#/types/selvar';

const ticker = (key: number, id: number, value: string): TextTag => ({id, type: 'ticker', value, key});
const mention = (key: number, id: number, value: string): TextTag => ({id, type: 'user_mention', value, key});

/**
 * A number in braces stands right before its tag and matches a `key` in `text_values`, not a
 * position: {3} comes second in the sentence and belongs to $SOL, the third entry. Keep both sides
 * in step when editing the text. Only one image has `cover: true`, since a post has one cover. One
 * text is left empty, as a case of its own.
 */
const blocks: ApiBlock[] = [
  {type: 'title', value: 'Как я перестал проверять курс каждые пять минут и начал высыпаться 😴'},
  {
    type: 'preview',
    value:
      'Полгода назад телефон будил меня чаще, чем будильник. Рассказываю, какие уведомления я оставил, какие выключил и почему портфель от этого только выиграл.',
  },
  {type: 'image', value: AppConstants.placeholderImage, cover: true},
  {type: 'header', value: 'С чего всё началось'},
  {
    type: 'text',
    value:
      'В портфеле лежали {1}$BTC, {3}$SOL и {2}$ETH, а в голове не было плана. Помогли советы, которые дали {4}@ada, {5}@boris, {6}@carl, {7}@mona и {8}@emil: за что им отдельное спасибо.',
    text_values: [
      ticker(1, 1, '$BTC'),
      ticker(2, 2, '$ETH'),
      ticker(3, 4, '$SOL'),
      mention(4, 1, '@ada'),
      mention(5, 2, '@boris'),
      mention(6, 4, '@carl'),
      mention(7, 7, '@mona'),
      mention(8, 6, '@emil'),
    ],
  },
  {type: 'quote', value: {quote: 'Рынок открыт всегда, а ты — нет.', author: 'Моя бабушка'}},
  {type: 'image', value: AppConstants.placeholderImage, cover: false},
  {
    type: 'text',
    value:
      'Сначала я записал, сколько раз за день открываю приложение. Получилось сорок два. Из них полезных — два.',
    text_values: [],
  },
  {
    type: 'marked_list',
    value: [
      'одно уведомление на монету',
      'никаких графиков в постели',
      'покупки только по плану',
      'продажи только после прогулки',
      'раз в неделю — итоги на бумаге',
    ],
  },
  {type: 'text', value: 'А вот видео, с которого стоит начать:', text_values: []},
  {type: 'text', value: '', text_values: []},
  {type: 'video', value: 'https://www.youtube.com/embed/aqz-KE-bpKQ'},
  {
    type: 'text',
    value:
      'Через месяц я заметил, что знаю о своих монетах больше, а смотрю на них реже. Через три — что перестал продавать на падениях, потому что узнавал о них уже после отскока. Это не совет, а наблюдение: у вас может быть иначе, но попробовать стоит хотя бы неделю.',
    text_values: [],
  },
  {
    type: 'hashtags',
    value: ['bitcoin', 'habits', 'portfolio', 'calm', 'sleep'].map(value => ({id: null, value})),
  },
];

/** A post with nearly every kind of block, for developers. Its blocks stay the same ones for the whole run. */
export const testSelvarPost = blocks.map(block => ({...block, uid: generateUID()})) as PostBlock[];
