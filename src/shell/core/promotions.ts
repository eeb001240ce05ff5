/** Schedules the promotions that the start data name. */
export function schedulePromotions() {}

/** The route has changed: a promotion that came at a bad moment gets another chance. */
export function retryMissedPromotions() {}
