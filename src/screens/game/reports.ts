/*
 * Sends the game's analytics events. They all pass through `report`, which adds the language, and
 * the claim and reward events also read the boost from the store. The views share one timer:
 * `beginView` starts it when the game opens, and `reportView` reads it and starts it again.
 */
import {store} from '#/store/store';
import {utils} from '#/utils';
import {reportedBoost} from './gameFacts';
import type {GameScreen} from './gameProps';
import {getOpenedFrom} from './showing';
import {reportedTab} from './whatFollows';

/**
 * Read at the time of the report, so a claim is counted from the payload its answer has left in
 * the store.
 */
const game = () => store.getState().farming.farming_payload;

const report = (analyticsEvent: string, data: Record<string, string | number | undefined>) =>
  utils.eventReporter({analyticsEvent, data: {...data, Language: utils.getLang()}});

const timer = new utils.TimeTracker();

export const beginView = () => timer.start();

/** The next view begins at once. */
export function reportView(screen: GameScreen) {
  report('ScreenView', {
    From: getOpenedFrom(),
    Name: 'TPS Farming',
    ViewInterval: timer.time(),
    Tab: reportedTab(screen),
  });
  timer.start();
}

export const reportClaim = () =>
  report('TPS Claim', {UserBoost: reportedBoost(game()), Count: game().info?.statistics?.lastClaim});

/**
 * The task goes out without its common prefix: farming.missions.abc is reported as abc.
 */
export const reportReward = (code: string, reward: number) =>
  report('TPS Reward Claim', {
    Count: reward,
    UserBoost: reportedBoost(game()),
    Task: code.replace('farming.missions.', ''),
  });

/** What the user does to invite friends, or with a friend's invitation. */
export const reportInvitation = (Action: string, Result = 'None') =>
  report('TPS Invite Action', {Result, Action});

export const reportInviteRequest = () => reportInvitation('Get more invites request', 'sent');
