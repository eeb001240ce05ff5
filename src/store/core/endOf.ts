import type {Action} from 'redux';
import {store} from '../store';
import {onRequestEnd, type RequestEnd} from './requestEnds';

/** Sends a request and waits for its end, also after the screen that asked has closed. */
export const endOf = (request: Action) =>
  new Promise<RequestEnd>(resolve => {
    onRequestEnd(request, resolve);
    store.dispatch(request);
  });
