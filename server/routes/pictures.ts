/*
 * Serves pictures that are drawn on request and files that were uploaded. For a picture, the
 * folder chooses a function from drawings and the file's name without its ending tells it what to
 * draw; a function that knows no such thing returns undefined, which becomes a 404. Uploads are
 * sent back from the world's data with the type they were kept with.
 */
import type {FastifyInstance, FastifyReply} from 'fastify';
import type {Call} from '../call';
import {makeCoins} from '../data/market';
import {names} from '../data/names';
import {findArticle} from '../data/news/articles';
import {twitterSources, webSources} from '../data/news/editions';
import {avatar, silhouette} from '../data/pictures/avatars';
import {logo} from '../data/pictures/logo';
import {gameBanner, memePicture} from '../data/pictures/memes';
import {newsPicture, picture} from '../data/pictures/newsPictures';
import {reactionPicture} from '../data/pictures/reactions';
import {uploads} from '../data/uploads';
import {Refusal} from '../refusal';
import type {World} from '../world';

/** What each folder of pictures draws for the name of a file. */
export function pictureRoutes(app: FastifyInstance, world: World) {
  const coinLogo = (id: number) => {
    // Ids start at 1 and the list at 0, so coin 1 is the first entry. The second argument of logo
    // stays below 360: coin 10 gives 470 % 360 = 110.
    const coin = world.data(makeCoins)[id - 1];
    return coin && logo(coin.symbol[0], (id * 47) % 360);
  };
  const sourceLogo = (id: number) => {
    const source = [...webSources, ...twitterSources].find(each => each.id === id);
    return source && logo(source.domain.replace('@', '')[0].toUpperCase(), (id * 67) % 360);
  };
  const ofNews = (name: string) => {
    // parseInt reads only the leading digits, so "12-3" finds article 12. The full name still goes
    // to newsPicture, which can tell several pictures of one article apart.
    const stub = findArticle(world, parseInt(name));
    return stub && newsPicture(world, name, stub);
  };
  const drawings: Record<string, (name: string) => Promise<Buffer> | undefined> = {
    coins: name => coinLogo(Number(name)),
    // An exchange outside the list gets a "?" instead of a 404. Exchange 2 takes the second name
    // and 200 + 40 = 240.
    exchanges: name => logo(names.exchange[Number(name) - 1]?.[0] ?? '?', 200 + Number(name) * 20),
    sources: name => sourceLogo(Number(name)),
    reactions: reactionPicture,
    news: ofNews,
    memes: name => memePicture(world, Number(name)),
    game: gameBanner,
    // The word in front keeps the folders apart: poll 5, post 5 and ad 5 ask for three different
    // texts.
    polls: name => picture(world, `poll ${name}`),
    posts: name => picture(world, `post ${name}`),
    avatars: name => (name === 'nobody' ? silhouette() : avatar(world, name)),
    ads: name => picture(world, `ad ${name}`),
  };

  app.get('/pictures/:folder/:file', async (call: Call, reply: FastifyReply) => {
    const [name, ending] = call.params.file.split('.');
    // Object.hasOwn keeps names that every object inherits, such as "constructor", from being
    // taken for a folder. What comes back is a promise, so the check below sees only whether a
    // drawing was begun; an error while drawing shows at the await.
    const drawn = Object.hasOwn(drawings, call.params.folder) && drawings[call.params.folder](name);
    if (!drawn) throw new Refusal(404, 'error.picture', 'No such picture.');
    return reply
      .type(ending === 'jpg' ? 'image/jpeg' : 'image/png')
      .header('cache-control', 'max-age=3600')
      .send(await drawn);
  });

  app.get('/uploads/:name', (call: Call, reply) => {
    const kept = world.data(uploads).get(call.params.name);
    return kept ? reply.type(kept.type).send(kept.data) : reply.callNotFound();
  });
}
