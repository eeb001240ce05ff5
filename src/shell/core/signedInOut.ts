import {requestStart} from './startRequests';

/** A user has signed in. */
export function signedIn() {
  requestStart();
}

/** The user has signed out, or was signed out. */
export function signedOut() {
  requestStart();
}
