import {useEffect, useEffectEvent, useState} from 'react';
import {useConnectionBack} from '#/store/hooks/useConnectionBack';
import {useOwnRequest} from '#/store/hooks/useOwnRequest';
import {selvarSinglePostRequestAction} from '#/store/slices/selvar';
import type {RouteParams} from '#/types/navigation';
import type {FullPost, SelvarPost} from '#/types/selvar';
import {utils} from '#/utils';

/** The post of a route: from its file, which the server's answer is written to when there is none. */
export function usePost(opened: RouteParams['SelvarReadPostScreen']) {
  const {id} = opened.item;
  const {send} = useOwnRequest();
  const [post, setPost] = useState<SelvarPost | null>(null);
  /** The last opening for which there was no post: who opens it again wants another try. */
  const [missed, setMissed] = useState<typeof opened>();

  const read = () =>
    // One that makes no sense is none.
    utils.safeExec(async () => {
      const file = await utils.getSetFullSelvarPost({set: false, data: {id} as FullPost});
      if (file) setPost(utils.apiPostData2appPostData(file));
      return Boolean(file);
    });
  const load = () => {
    if (post) return;
    void read().then(hasFile => {
      if (hasFile) return;
      send(selvarSinglePostRequestAction({post_id: id}), () => {
        void read().then(isThere => isThere || setMissed(opened));
      });
    });
  };
  const begin = useEffectEvent(load);
  useEffect(() => begin(), [opened]);
  useConnectionBack(() => {
    setMissed(undefined);
    load();
  });

  return {post, isMissing: !post && missed === opened};
}
