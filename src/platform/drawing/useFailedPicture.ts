import {useEffect, useState} from 'react';
import {onConnection} from '../device/network';

/** Whether the picture at this address can't be had. After the line was lost it is asked for again. */
export function useFailedPicture(address: string | undefined) {
  const [failed, setFailed] = useState<string>();
  const hasFailed = address !== undefined && address === failed;
  useEffect(() => {
    if (!hasFailed) return;
    let wasLost = false;
    return onConnection(isConnected => {
      if (isConnected && wasLost) setFailed(undefined);
      wasLost = !isConnected;
    });
  }, [hasFailed]);
  return {hasFailed, onError: () => setFailed(address)};
}
