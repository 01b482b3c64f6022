import * as v from 'valibot';
import type { ProfileChanges } from '../../src/api/account/account';
import type { User } from '../../src/api/account/auth';
import { type DisplayUnits, resolveUnits, type UnitSystem } from '../../src/lib/measures/measures';
import { area } from '../frame/area';
import { type BodyOf, oneOf, text } from '../frame/schemas';
import type { Member } from '../store/accounts';
import { deleteMember } from './deleteMember';
import { fullName, newPassword, typedPassword } from './fields';
import { toProfile } from './profile';
import { confirmPassword } from './sign-in/confirmPassword';
import { hashPassword } from './sign-in/passwords';
import { replacePassword } from './sign-in/replacePassword';

const profileChanges = v.partial(
  v.object({
    fullName,
    phone: v.nullable(
      v.pipe(text(100), v.trim(), v.regex(/^\+?[\d\s().-]{5,30}$/, 'Enter a valid phone number.')),
    ),
    // Any two letters: the list that the app offers holds common markets only.
    countryCode: v.pipe(text(2), v.regex(/^[A-Z]{2}$/, 'Enter exactly 2 letters, e.g. US or IN.')),
    languagePreference: oneOf<User['languagePreference']>()([
      'en',
      'hi',
      'ta',
      'te',
      'kn',
      'mr',
      'bn',
      'gu',
      'ml',
      'pa',
    ]),
    accentColor: oneOf<User['accentColor']>()(['mint', 'blue', 'neon', 'terracotta']),
    unitPreferences: v.partial(
      v.object({
        weight: oneOf<DisplayUnits['weight']>()(['kg', 'lb']),
        height: oneOf<DisplayUnits['height']>()(['cm', 'ft']),
        distance: oneOf<DisplayUnits['distance']>()(['km', 'mi']),
        temperature: oneOf<DisplayUnits['temperature']>()(['C', 'F']),
        water: oneOf<DisplayUnits['water']>()(['ml', 'oz']),
      }) satisfies BodyOf<DisplayUnits>,
    ),
    unitSystem: oneOf<UnitSystem>()(['metric', 'imperial']),
    notificationsEnabled: v.boolean(),
  }),
) satisfies BodyOf<ProfileChanges>;

const weightUnitOf = ({ unitPreferences, unitSystem }: Member) =>
  resolveUnits(unitPreferences, unitSystem).weight;

const passwordChange = v.object({ currentPassword: typedPassword, newPassword });

export const account = area('/users/me', (services) => {
  const { get, patch, del, member, db, outbox } = services;

  get('/', () => toProfile(member()));

  patch('/', { body: profileChanges }, ({ body }) => {
    const before = member();
    const { id, unitPreferences } = before;
    return db.transaction(() => {
      db.members.update(
        { id },
        { ...body, unitPreferences: body.unitPreferences && { ...unitPreferences, ...body.unitPreferences } },
      );
      const after = db.members.find({ id })!;
      // The latest choice counts, also where workouts had a unit of their own.
      if (weightUnitOf(after) !== weightUnitOf(before)) {
        db.workoutSettings.update({ memberId: id }, { weightUnit: null });
      }
      return { user: toProfile(after).user };
    });
  });

  patch('/password', { body: passwordChange }, async ({ body, address }) => {
    const hash = await hashPassword(body.newPassword, address);
    await confirmPassword(services, member(), body.currentPassword, address);
    replacePassword(services, member(), hash);
  });

  del('/', { body: v.object({ password: typedPassword }) }, async ({ body, address }) => {
    const { id, email } = member();
    await confirmPassword(services, member(), body.password, address);
    await outbox.forget(email);
    await deleteMember(services, id);
  });
});
