import type {Action} from 'redux';
import {onRequestEnd, type RequestEnd} from './core/requestEnds';
import {store} from './store';

/** Sends a request and waits for its end, also after the screen that asked has closed. */
export const endOf = (request: Action) =>
  new Promise<RequestEnd>(resolve => {
    onRequestEnd(request, resolve);
    store.dispatch(request);
  });
