import type { User } from '../../src/api/account/auth';
import type { OnboardingProfile } from '../../src/api/account/onboarding';
import type { Sql } from './sql';

type Stored<Value> = Exclude<Value, undefined> | null;

export type Member = {
  id: string;
  email: string;
  fullName: string;
  phone: string | null;
  countryCode: string | null;
  languagePreference: Stored<User['languagePreference']>;
  accentColor: Stored<User['accentColor']>;
  unitPreferences: Stored<User['unitPreferences']>;
  unitSystem: Stored<User['unitSystem']>;
  notificationsEnabled: boolean;
  twoFactorEnabled: boolean;
  referralCode: string;
  referredBy: string | null;
  acquisitionContext: string | null;
  onboardingCompletedAt: string | null;
  tzOffsetMinutes: number | null;
  clockAheadMinutes: number;
  createdAt: string;
};

export type Session = {
  id: string;
  memberId: string;
  userAgent: string;
  createdAt: string;
  usedGeneration: number;
  usedSince: string | null;
};

export type TokenPair = {
  refreshHash: string;
  accessHash: string;
  sessionId: string;
  memberId: string;
  generation: number;
  accessExpiresAt: string;
  refreshExpiresAt: string;
};

export type OneTimeToken = {
  hash: string;
  memberId: string;
  purpose: 'second factor' | 'password reset';
  expiresAt: string;
};

type ListedAnswers = 'goals' | 'allergens';
type SingleAnswers =
  | 'gender'
  | 'dateOfBirth'
  | 'age'
  | 'weightKg'
  | 'heightCm'
  | 'targetWeightKg'
  | 'trainingLevel'
  | 'dietType'
  | 'trainingDaysPerWeek'
  | 'sessionLengthMinutes'
  | 'equipmentContext'
  | 'bodyFatPercent'
  | 'waistCm'
  | 'hipsCm';

export type Assessment = Pick<OnboardingProfile, ListedAnswers> & {
  [Answer in SingleAnswers]: NonNullable<OnboardingProfile[Answer]> | null;
} & {
  memberId: string;
  /** What the member weighed when they set their target, and when that was. */
  targetSet: { weightKg: number; at: string } | null;
};

type StoredHealthAnswers = Pick<OnboardingProfile, 'medicalConditions' | 'injuries'> & {
  memberId: string;
  skippedAt: string | null;
};

export const accountTables = (sql: Sql) => ({
  members: {
    ...sql.table<Member>('members'),
    /** Those whose deletion has begun: their id stands where their address was. */
    leaving: sql.all<Pick<Member, 'id'>>('SELECT id FROM members WHERE email = id'),
    referredBy: sql.first<{ count: number }>('SELECT count(*) AS count FROM members WHERE referred_by = ?'),
  },
  givenAnswers: {
    ...sql.table<{ memberId: string; requestKey: string; givenAt: string; answer: string }>('given_answers'),
    /** Some with each new one: after a busy day, all at once would keep everybody waiting. */
    removeBefore: sql.run(`
      DELETE FROM given_answers WHERE rowid IN (SELECT rowid FROM given_answers WHERE given_at < ? LIMIT 50)`),
  },
  assessments: sql.table<Assessment>('assessments'),
  healthAnswers: sql.table<StoredHealthAnswers>('health_answers'),
  passwords: sql.table<{ memberId: string; hash: string }>('passwords'),
  sessions: {
    ...sql.table<Session>('sessions'),
    /** Those that can still be renewed, newest first. */
    live: sql.all<Session>(`
      SELECT * FROM sessions
      WHERE member_id = ?
        AND EXISTS (SELECT 1 FROM token_pairs WHERE session_id = sessions.id AND refresh_expires_at > ?)
      ORDER BY created_at DESC`),
    removeOthers: sql.run('DELETE FROM sessions WHERE member_id = ? AND id <> ?'),
  },
  tokenPairs: {
    ...sql.table<TokenPair>('token_pairs'),
    byAccessHash: sql.first<TokenPair>('SELECT * FROM token_pairs WHERE access_hash = ?'),
    byRefreshHash: sql.first<TokenPair>('SELECT * FROM token_pairs WHERE refresh_hash = ?'),
    removeExpired: sql.run('DELETE FROM token_pairs WHERE session_id = ? AND refresh_expires_at <= ?'),
    /** Of one generation all but one. */
    othersOf: sql.first<TokenPair>(
      'SELECT * FROM token_pairs WHERE session_id = ? AND generation = ? AND refresh_hash <> ?',
    ),
    removeOthers: sql.run(
      'DELETE FROM token_pairs WHERE session_id = ? AND generation = ? AND refresh_hash <> ?',
    ),
    /** Removes those of one generation but for a number of the newest. */
    keepLatest: sql.run(`
      DELETE FROM token_pairs WHERE rowid IN (
        SELECT rowid FROM token_pairs WHERE session_id = ? AND generation = ? ORDER BY rowid DESC LIMIT -1 OFFSET ?
      )`),
  },
  oneTimeTokens: {
    ...sql.table<OneTimeToken>('one_time_tokens'),
    byHash: sql.first<OneTimeToken>(
      'SELECT * FROM one_time_tokens WHERE hash = ? AND purpose = ? AND expires_at > ?',
    ),
    removeExpired: sql.run('DELETE FROM one_time_tokens WHERE expires_at <= ?'),
  },
  authenticators: sql.table<{ memberId: string; sealedSecret: string; lastStep: number }>('authenticators'),
  recoveryCodes: sql.table<{ memberId: string; fingerprint: string }>('recovery_codes'),
  deletedMembers: sql.table<{ hash: string }>('deleted_members'),
});
