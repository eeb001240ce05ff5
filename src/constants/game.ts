import {settings} from '#/settings';

const referral = (website: string) => `${website.replace(/\/$/, '')}/farming/?referral=`;

export const game = {
  /** From which activity points on each level holds. */
  userActivityPoints: {R_LOW: 1, R_MED: 33, R_HIGH: 65},
  /** Staging first, production second. */
  farmingReferralLinkBase: [referral(settings.websiteStaging), referral(settings.website)],
  farmingAmbassadorUrl: settings.ambassadorUrl,
} as const;
