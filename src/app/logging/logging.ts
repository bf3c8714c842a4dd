export interface ReportContext {
  /** Short texts by which reports are grouped and searched. */
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
}

export type ReportLevel = 'fatal' | 'error' | 'warning' | 'info' | 'debug';

/** Never throws, so it can be the last `catch` of a promise. */
export const logException = (error: unknown, context: ReportContext = {}) => {
  console.error(error, context);
};

export const logMessage = (text: string, levelOrContext: ReportLevel | ReportContext = 'info') => {
  console.warn(text, levelOrContext);
};
