/*
 * Chooses a scene that suits an article's rubric and has it composed as a JPEG, kept under the
 * seed and the name. A scene listed twice for a rubric, such as court or machines, comes up more
 * often.
 */
import type {World} from '../../world';
import {pick} from '../chance';
import type {ArticleStub} from '../news/articles';
import {draw} from './draw';
import {compose, landscapes, type Scene} from './scenes';
import {things} from './things';

const {dunes, chart, city, planets, court} = landscapes;
const {blocks, network, ribbons, stacks, vault, machines} = things;

/** What the articles of a rubric are illustrated with. */
const scenes: Record<ArticleStub['rubric'], Scene[]> = {
  bitcoin: [dunes, stacks, city, chart],
  altcoins: [planets, chart, ribbons, dunes],
  exchanges: [chart, city, stacks, ribbons],
  regulation: [court, city, court, dunes],
  defi: [network, ribbons, blocks, stacks],
  mining: [machines, blocks, dunes, machines],
  games: [planets, blocks, ribbons, city],
  security: [vault, network, vault, machines],
  twitter: [ribbons],
};

/**
 * Both groups are merged by name, so a thing named like a landscape would push it out of the
 * choice.
 */
const anyScene = Object.values({...landscapes, ...things});

/** The picture with this name: always the same one for the same seed. */
export const picture = (world: World, name: string, choice: Scene[] = anyScene) =>
  draw(
    `${world.seed} ${name}`,
    () => {
      // The scene is picked before compose picks the palette, as arguments are evaluated first.
      const random = world.random(`picture ${name}`);
      return compose(random, pick(random, choice));
    },
    'jpeg',
  );

export const newsPicture = (world: World, name: string, {rubric}: ArticleStub) =>
  picture(world, `news ${name}`, scenes[rubric]);
