/*
 * Keeps one boolean, `any_modal_active`, which is false at first and replaced through
 * `setModalActiveAction`.
 */
import {action, reducer, setter} from '../core/slice';

export const setModalActiveAction = action('SET_MODAL_ACTIVE', 'any_modal_active')<boolean>();

const initialState = {any_modal_active: false};
type ModalsState = typeof initialState;

export const ModalsReducer = reducer(initialState, setter<ModalsState>()(setModalActiveAction));
