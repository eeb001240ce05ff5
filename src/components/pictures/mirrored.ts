import {utils} from '#/utils';

const flipped = {transform: [{scaleX: -1}]};

/** The style of a picture that looks to the side where the lines end. */
export const mirrored = () => utils.isRTL() && flipped;
