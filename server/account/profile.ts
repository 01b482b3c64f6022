import type { Profile, User } from '../../src/api/account/auth';
import type { Member } from '../store/accounts';

/** With each field, also those that may be empty: one that is forgotten would be saved and never shown. */
type Whole<Answer> = { [Field in keyof Required<Answer>]: Answer[Field] };

/** What the app may know of a member; the rest of the row stays here. */
export const toProfile = (member: Member) =>
  ({
    user: {
      id: member.id,
      email: member.email,
      fullName: member.fullName,
      phone: member.phone ?? undefined,
      countryCode: member.countryCode ?? undefined,
      createdAt: member.createdAt,
      languagePreference: member.languagePreference ?? undefined,
      accentColor: member.accentColor ?? undefined,
      unitPreferences: member.unitPreferences ?? undefined,
      unitSystem: member.unitSystem ?? undefined,
      notificationsEnabled: member.notificationsEnabled,
      twoFactorEnabled: member.twoFactorEnabled,
      referralCode: member.referralCode,
    },
    onboardingCompleted: member.onboardingCompletedAt !== null,
  }) satisfies Profile & { user: Whole<User> };
