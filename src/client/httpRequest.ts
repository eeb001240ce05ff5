import type {Problem} from '#/types/api';

type HttpRequest = {
  url: string;
  method: string;
  headers?: Record<string, string>;
  body?: string;
  /** Ends the request at once, also while the answer's body is on its way. */
  signal: AbortSignal;
};

export type HttpAnswer = {
  ok: boolean;
  /** Null when no answer, or only a part of one, has come. */
  status: number | null;
  problem: Problem | null;
  text: string;
  /** What the text says when it is JSON, else the text. */
  data: unknown;
  /** Under lower-case names. */
  headers: Record<string, string> | null;
  /** Milliseconds. */
  duration: number;
  originalError: string | null;
};

const problems: Partial<Record<number, Problem>> = {4: 'CLIENT_ERROR', 5: 'SERVER_ERROR'};

function dataIn(text: string, isWanted: boolean): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    // When the connection breaks, Android hands over the part that has come as if it were the whole.
    if (isWanted && /^\s*[{[]/.test(text)) throw error;
    return text;
  }
}

async function ask({url, signal, ...request}: HttpRequest) {
  const answer = await fetch(url, {...request, signal});
  const {ok, status} = answer;
  const text = await answer.text();
  return {
    ok,
    status,
    problem: ok ? null : (problems[Math.floor(status / 100)] ?? 'UNKNOWN_ERROR'),
    text,
    data: dataIn(text, ok),
    headers: Object.fromEntries(answer.headers),
    originalError: null,
  };
}

/** Asks any server. It never throws: a failure is an answer too. */
export async function httpRequest(request: HttpRequest): Promise<HttpAnswer> {
  const {signal} = request;
  const start = Date.now();
  // Not every platform stops reading a body by itself.
  const aborted = new Promise<never>((_, reject) => {
    signal.addEventListener('abort', () => reject(new Error('The request was cancelled.')));
  });
  try {
    return {...(await Promise.race([ask(request), aborted])), duration: Date.now() - start};
  } catch (error) {
    return {
      ok: false,
      status: null,
      problem: signal.aborted ? 'CANCEL_ERROR' : 'NETWORK_ERROR',
      text: '',
      data: null,
      headers: null,
      duration: Date.now() - start,
      originalError: String(error),
    };
  }
}
