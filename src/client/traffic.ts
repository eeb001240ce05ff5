import type {ApiResponse, SentRequest} from '#/types/api';

type Watcher = {onRequest(request: SentRequest): void; onAnswer(answer: ApiResponse<unknown>): void};

/** Where the clients tell of each request and, before whoever asked gets it, of each answer. */
export const traffic: Watcher = {onRequest() {}, onAnswer() {}};

/** There is one watcher: what the app logs, tells the user and does on a server's order lies above the clients. */
export const watchTraffic = (watcher: Watcher) => void Object.assign(traffic, watcher);
