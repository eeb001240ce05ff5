/*
 * Checks which actions are offered: an own post loses the first one, so ['ignore', 'report']
 * becomes ['report'].
 */
import {articleActions} from './complaint';

it.each([
  [{selvar: false, shortList: false, isOwn: false}, ['share', 'bookmark', 'report']],
  [{selvar: false, shortList: true, isOwn: false}, ['report']],
  [{selvar: true, shortList: true, isOwn: false}, ['ignore', 'report']],
  [{selvar: true, shortList: true, isOwn: true}, ['report']],
])('%j can be %j', (offered, actions) => expect(articleActions(offered)).toEqual(actions));
