import type {NewsSource} from '#/types/news';
import {textsOf, newsLanguages, type NewsLanguage} from './articles';
