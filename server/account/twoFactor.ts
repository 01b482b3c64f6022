import { toDataURL } from 'qrcode';
import * as v from 'valibot';
import type { TwoFactorSetup } from '../../src/api/account/twoFactor';
import { BRAND_NAME } from '../../src/lib/brand';
import { area } from '../frame/area';
import { HttpError } from '../frame/httpErrors';
import { notify } from '../frame/notify';
import { typedCode, typedPassword } from './fields';
import { confirmPassword } from './sign-in/confirmPassword';
import { createSecondFactor } from './sign-in/secondFactor';

const authenticatorLink = (email: string, secret: string) => {
  const label = encodeURIComponent(`${BRAND_NAME}:${email}`);
  return `otpauth://totp/${label}?${new URLSearchParams({ secret, issuer: BRAND_NAME })}`;
};

export const twoFactor = area('/users/me/2fa', (services) => {
  const { post, member } = services;
  const secondFactor = createSecondFactor(services);

  // A second factor outlives a new password: with an unlocked phone alone, nobody may add theirs.
  post('/setup', { body: v.object({ password: typedPassword }) }, async ({ body, address }) => {
    await confirmPassword(services, member(), body.password, address);
    if (member().twoFactorEnabled) {
      throw new HttpError(409, 'two_factor_already_on', 'Two-factor authentication is already on.');
    }
    const secret = secondFactor.prepare(member());
    const qrCodeDataUrl = await toDataURL(authenticatorLink(member().email, secret), { width: 400 });
    return { secret, qrCodeDataUrl } satisfies TwoFactorSetup;
  });

  post('/enable', { body: v.object({ code: typedCode }) }, ({ body, address }) => {
    const recoveryCodes = secondFactor.enable(member(), body.code, address);
    notify(services, member().id, {
      kind: 'system',
      title: 'Two-factor authentication is on',
      body: [
        "Logins need a code from your authenticator app now. If it wasn't you, turn it off under Security.",
        // Their page may have been closed, or its answer lost, before anybody saw them.
        "If you didn't save the recovery codes, turn it off and on again: you get new ones.",
      ].join(' '),
    });
    return { recoveryCodes };
  });

  post('/disable', { body: v.object({ password: typedPassword }) }, async ({ body, address }) => {
    await confirmPassword(services, member(), body.password, address);
    secondFactor.disable(member());
    notify(services, member().id, {
      kind: 'system',
      title: 'Two-factor authentication is off',
      body: 'Logins only need your password now. You can turn it on again under Security.',
    });
  });
});
