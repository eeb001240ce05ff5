/*
 * Makes an account for each nickname of a fixed list and fills in the rest with draws from a
 * generator named after the person's id. A name's place in the list decides the id, so new names
 * belong at the end; one put in the middle would shift the ids after it, and with them the details
 * drawn for those people. The account map takes the result in beside the sample users, and the
 * blacklists point at a person by place in crowdIds.
 */
import type {SocialLinks} from '#/types/user';
import type {World} from '../../world';
import {between, pick} from '../chance';
import {specializationIds} from '../offers';
import type {Account} from './account';

// The people who read, write and comment besides the sample users.

const nicknames = [
  'chainwalker',
  'Mira_K',
  'old_miner_77',
  'Lena',
  'quiet.hodler',
  'TobiasR',
  'satoshis_cat',
  'Нина',
  'blockbaker',
  'Julián',
  'gaswatcher',
  'Fatima',
  'hexagonal',
  'Pavel_S',
  'coldstorage',
  'Greta',
  'نور',
  'moonless',
  'Ivo',
  'paperhands_pete',
  'Sofía',
  'nodekeeper',
  'Артём',
  'tea_and_charts',
  'Hannes',
  'sat_stacker',
  'Camille',
  'ليلى',
  'zero_leverage',
  'Marek',
  'defi_dora',
  'Olga V',
  'latecomer',
  'Nils',
  'hashhiker',
  'Rosa',
  'seedphrase_sam',
  'Тимур',
  'merkle_tree',
  'Yuki',
  'lightning_liz',
  'Omar',
  'bearish_bea',
  'Janne',
  'fomo_free',
  'Clara M',
  'utxo',
  'Katya',
  'second_layer',
  'Bruno',
];

/**
 * The two empty entries leave some people without a text.
 */
const abouts = [
  'In it for the long run. Coffee first, charts later.',
  'Reads white papers so that you do not have to.',
  'Runs a node in the kitchen.',
  'Ich glaube an langweilige Investitionen.',
  'Пишу о майнинге простыми словами.',
  'Aprendiendo algo nuevo cada día.',
  '',
  '',
];

const services = [
  {
    name: 'Portfolio check',
    price: 45,
    description: 'We go through your holdings and find out which risks you carry twice.',
  },
  {
    name: 'First steps in DeFi',
    price: 30,
    description: 'Wallet, bridge, first deposit: one hour, and you can do it on your own.',
  },
  {
    name: 'Smart contract review',
    price: 120,
    description: 'A second pair of eyes on your contract before you deploy it.',
  },
  {
    name: 'Tax questions',
    price: 80,
    description: 'I sort your trades and explain which of them matter for your tax return.',
  },
];

/**
 * In seconds, like createdAt: a draw of 0.5 there gives 0.1 + 1.5, so 1.6 years ago.
 */
const YEAR = 365 * 24 * 3600;
/**
 * Has to stay above the sample users' ids 1 to 7: both groups go into one Map by id, where a
 * repeated id would replace the sample.
 */
const FIRST_ID = 101;
export const crowdIds = nicknames.map((_, at) => FIRST_ID + at);

/**
 * Places 12, 29 and 46 (ids 113, 130, 147) come out deleted, 18 and 37 (ids 119, 138) banned. The
 * exponent pulls ratings down: a draw of 0.5 gives 35, not 50.
 */
export const makeCrowd = (world: World): Account[] =>
  nicknames.map((nickname, at) => {
    const id = FIRST_ID + at;
    // Draws are used up in the order written, so an extra one in between changes what follows for
    // this person.
    const random = world.random(`person ${id}`);
    const [base, ...additional] = [0, 1, 2].map(() => pick(random, specializationIds));
    const socialLink: SocialLinks = random() < 0.4 ? {socTelegram: nickname, socTwitter: nickname} : {};
    return {
      // A few write no longer, or may not.
      closed: at % 17 === 12 ? 'deleted' : undefined,
      banned: at % 19 === 19 - 1,
      rating: Math.round(100 * random() ** 1.5),
      createdAt: world.seconds() - Math.floor((0.1 + 3 * random()) * YEAR),
      user: {
        id,
        nickname,
        email: `person${id}@example.com`,
        image: random() < 0.85 ? `/pictures/avatars/${id}.png` : '',
        about: pick(random, abouts),
        socialLink,
        specializations: {base, additional: additional.slice(0, between(random, 0, 2))},
        favoriteCoin: random() < 0.5 ? {id: between(random, 1, 10)} : null,
        blocked: null,
        service: random() < 0.2 ? pick(random, services) : null,
        serviceOrdersCount: 0,
      },
    };
  });
