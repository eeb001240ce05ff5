/** Whether the system's own text size enlarges texts too; set once at start, before anything is drawn. */
export const fontScaling: {text: boolean; input?: boolean} = {text: false};
