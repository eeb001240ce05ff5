import {useEffect, useEffectEvent, useState} from 'react';

type Options = {
  /** Names what is asked for; each name keeps its own rows. */
  name: string;
  /** The text of the file that the request has written, or nothing. */
  read: () => Promise<string | null | undefined>;
  isFetching: boolean;
  hasFailed: boolean;
};

/** A request leaves shortly after its screen is shown or has changed its settings; in milliseconds. */
const PATIENCE = 1500;

function parse<Row>(text: string): Row[] {
  try {
    const rows: unknown = JSON.parse(text);
    return Array.isArray(rows) ? (rows as Row[]) : [];
  } catch {
    return [];
  }
}

/**
 * The rows that a request leaves in a file. What was read before is back at once; a new answer replaces it, and an equal
 * one draws nothing anew. `rows` is missing until it is known what the file holds.
 */
export function useCoinFile<Row>({name, read, isFetching, hasFailed}: Options) {
  const [held, setHeld] = useState<Record<string, {text: string; rows: Row[]} | undefined>>({});
  const [shown, setShown] = useState(name);
  const rows = held[name]?.rows;
  if (rows && shown !== name) setShown(name);

  const readNow = useEffectEvent(() => read());
  useEffect(() => {
    if (isFetching) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isCurrent = true;
    const hold = (text: string) =>
      setHeld(now => (now[name]?.text === text ? now : {...now, [name]: {text, rows: parse<Row>(text)}}));
    // Without a file there are no rows, but what was held before stays.
    const holdNothing = () => setHeld(now => (now[name] ? now : {...now, [name]: {text: '', rows: []}}));
    void readNow().then(text => {
      if (text) hold(text);
      else if (isCurrent) timer = setTimeout(holdNothing, hasFailed ? 0 : PATIENCE);
    });
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [name, isFetching, hasFailed]);

  return {rows, /** What was shown last, while the asked rows are on their way. */ former: held[shown]?.rows};
}
