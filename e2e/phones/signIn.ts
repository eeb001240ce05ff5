import {issueTokens} from '../../server/tokens';
import type {World} from '../../server/world';
import type {Phone} from './phone';

/** Starts the app anew by the link with which a provider signs a user in. */
export async function signIn({device, restart}: Phone, world: World, userId: number) {
  // The link counts only on a phone that has asked for it a moment ago.
  device.secrets.set('oauth_5f_pending', `=${Date.now()} 1`);
  const {token, refreshToken} = issueTokens(world, userId);
  const user = encodeURIComponent('{"nickname":"anna"}');
  await restart({link: `quorvin://oauth/?token=${token}&refreshToken=${refreshToken}&userData=${user}`});
}
