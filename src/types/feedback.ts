/** What the feedback form sends. */
export type Feedback = {
  name: string;
  email: string;
  message: string;
  phone?: string;
  /** A theme of the start answer; the first one when absent. */
  theme_id?: number;
  /** The log file in Base64. */
  logData?: string;
};
