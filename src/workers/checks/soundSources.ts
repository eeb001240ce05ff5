import type {NewsSource, NewsSources} from '#/types/news';
import {recordOf, recordsOf} from './recordOf';

/** Who has picked a source that has lost its name must still be able to leave it. */
const named = (source: NewsSource): NewsSource => ({...source, domain: source.domain ?? ''});

/** The sources of an answer, each as it can be searched and drawn. */
export const soundSources = (body: NewsSources): NewsSources =>
  Object.fromEntries(
    Object.entries(recordOf(body)).map(([kind, sources]) => [kind, recordsOf(sources).map(named)]),
  );
