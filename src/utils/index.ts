/** The one way to the shared functions from workers, components, screens and the app. */
export * as utils from './members';
