/** The state of the points game. Times are unix seconds. */
export type FarmingInfo = {
  /** The user's points. */
  balance: number;
  /** With it the user invites friends. */
  referralCode: string;
  referralLimit: number;
  /** The friends who came with the user's code. */
  referrals: {nickname: string; avatar?: string; balance: number}[];
  statistics: {claim: number; lastClaim: number; referralTPS24h: number};
  claim: {active: boolean; lastTimestamp: number; nextTimestamp: number};
  boosts: {
    /** The weekly streak; `scale` has one entry for each of its days. */
    stick?: {value: number; scale: number[]};
    earlyRegister?: number;
    activity?: {value: number};
    /** Takes the place of the boosts until `timestamp`. */
    penalty?: {value: number; reason: string; timestamp: number} | null;
  };
  /** The one-time bonus; nothing to collect while `value` is 0. */
  retrodrop?: {value: number; fullMonths: number};
};

export type FarmingData = {
  rating: number;
  info: FarmingInfo;
  /** Answers a request with a referral code: it was applied. */
  successReferralCode?: boolean;
};

export type FarmingMission = {
  /** Also the translation key of the mission's text. */
  code: string;
  status?: 'inProgress' | 'done' | 'completed';
  link?: string;
  /** In points. */
  reward?: number;
};

export type FarmingMissionLists = Record<'daily' | 'one-time' | 'selvar', FarmingMission[]>;
