export const REPORT_REASONS = [
  'harassment',
  'sexual_content',
  'threats_or_hate',
  'spam_or_scam',
  'unsafe_advice',
  'impersonation',
  'other',
] as const;

export type ReportReason = (typeof REPORT_REASONS)[number];
