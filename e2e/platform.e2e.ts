/*
 * Registers one visit that hands its browser to the checks.
 */
import checkPlatform from './platform/checkPlatform';
import {visit} from './visit';

visit('the platform layer does in the browser what it does on phones', ({browser}) => checkPlatform(browser));
