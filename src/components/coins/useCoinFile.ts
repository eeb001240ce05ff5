import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useAppSelector} from '#/store/hooks/useAppSelector';

type Options = {
  /** Names what is asked for; each name keeps its own rows. */
  name: string;
  /** The text of the file that the request has written, or nothing. */
  read: () => Promise<string | null | undefined>;
  isFetching: boolean;
  hasFailed: boolean;
};

function parse<Row>(text: string): Row[] {
  try {
    const rows: unknown = JSON.parse(text);
    return Array.isArray(rows) ? (rows as Row[]) : [];
  } catch {
    return [];
  }
}

/**
 * The rows that a request leaves in a file, which is read at once and when the request has ended. What was read before is
 * back at once; a new answer replaces it, and an equal one draws nothing anew. `rows` is missing until it is known what the
 * file holds: without a connection no request is waited for.
 */
export function useCoinFile<Row>({name, read, isFetching, hasFailed}: Options) {
  const isConnected = useAppSelector(({offline}) => offline.isConnected);
  const [held, setHeld] = useState<Record<string, {text: string; rows: Row[]} | undefined>>({});
  const [shown, setShown] = useState(name);
  const rows = held[name]?.rows;
  if (rows && shown !== name) setShown(name);

  /** Whose request was last seen running. */
  const asked = useRef('');
  const readNow = useEffectEvent(() => read());
  useEffect(() => {
    if (isFetching) {
      asked.current = name;
      return;
    }
    let isCurrent = true;
    const hold = (text: string) =>
      setHeld(now => (now[name]?.text === text ? now : {...now, [name]: {text, rows: parse<Row>(text)}}));
    const isOver = asked.current === name || hasFailed || !isConnected;
    void readNow().then(text => {
      if (text) hold(text);
      // Without a file there are no rows, but what was held before stays.
      else if (isCurrent && isOver)
        setHeld(now => (now[name] ? now : {...now, [name]: {text: '', rows: []}}));
    });
    return () => void (isCurrent = false);
  }, [name, isFetching, hasFailed, isConnected]);

  return {rows, /** What was shown last, while the asked rows are on their way. */ former: held[shown]?.rows};
}
