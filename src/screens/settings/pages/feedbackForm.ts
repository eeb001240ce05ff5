import {utils} from '#/utils';

export type FeedbackForm = {name: string; email: string; message: string; agreed: boolean};

/** The fields that can't be sent as they are; an untouched form shows none until the policy is accepted. */
export const faultsOf = ({name, email, message}: FeedbackForm) => ({
  name: !name,
  email: !utils.emailValid(email.trim()),
  message: !message,
});

export const canSend = (form: FeedbackForm) => form.agreed && !Object.values(faultsOf(form)).includes(true);
