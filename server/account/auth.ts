import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { AuthResponse, Credentials, SignedInResponse, SignupData } from '../../src/api/account/auth';
import type { AuthTokens } from '../../src/api/http/tokens';
import { publicArea, type ServerContext } from '../frame/area';
import { HttpError, invalidFields } from '../frame/httpErrors';
import { type BodyOf, listOf, text } from '../frame/schemas';
import { newShortCode } from '../frame/shortCode';
import { hashToken } from '../frame/vault';
import type { Member } from '../store/accounts';
import { email, fullName, newPassword, typedCode, typedEmail, typedPassword } from './fields';
import { toProfile } from './profile';
import { checkPassword } from './sign-in/checkPassword';
import { createOneTimeTokens } from './sign-in/oneTimeTokens';
import { hashPassword } from './sign-in/passwords';
import { replacePassword } from './sign-in/replacePassword';
import { resetMail } from './sign-in/resetMail';
import { createSecondFactor } from './sign-in/secondFactor';

/** One of ours, or nonsense. */
const token = text(200);

const signupBody = v.object({
  fullName,
  email,
  password: newPassword,
  referralCode: v.optional(v.pipe(text(100), v.trim(), v.toUpperCase())),
  acquisitionContext: v.optional(text(80)),
}) satisfies BodyOf<SignupData>;
// What was typed is compared, not judged: a malformed address is simply one that nobody has.
const loginBody = v.object({ email: typedEmail, password: typedPassword }) satisfies BodyOf<Credentials>;
const verifyBody = v.object({ twoFactorToken: token, code: typedCode });
const refreshTokenBody = v.object({ refreshToken: token });
const resetBody = v.object({ token, newPassword });

export const auth = publicArea('/auth', (services) => {
  const { post, db, clock, sessions, attempts, outbox, settings } = services;
  const secondFactor = createSecondFactor(services);
  const oneTimeTokens = createOneTimeTokens(db, clock);

  const signIn = (member: Member, context: ServerContext, sessionId?: string) =>
    ({
      ...toProfile(member),
      tokens: sessions.start(member.id, context.req.header('user-agent') ?? '', sessionId),
    }) satisfies SignedInResponse;

  post('/signup', { body: signupBody }, async ({ body, address, context }) => {
    // Each costs the server a password's hash, however many accounts somebody wants.
    attempts.begin('sign-up', body.email, address);
    const hash = await hashPassword(body.password, address);
    return db.transaction(() => {
      const referrer = body.referralCode ? db.members.find({ referralCode: body.referralCode }) : undefined;
      if (body.referralCode && !referrer) {
        throw invalidFields({ referralCode: ["We don't know this code. Check it or leave it out."] });
      }
      if (db.members.find({ email: body.email })) {
        throw new HttpError(409, 'email_taken', 'An account with this email already exists.');
      }
      const id = randomUUID();
      db.members.insert({
        id,
        email: body.email,
        fullName: body.fullName,
        notificationsEnabled: true,
        twoFactorEnabled: false,
        referralCode: newShortCode(8),
        referredBy: referrer?.id,
        acquisitionContext: body.acquisitionContext,
        clockAheadMinutes: 0,
        createdAt: clock.now().toISOString(),
      });
      db.passwords.insert({ memberId: id, hash });
      return signIn(db.members.find({ id })!, context);
    });
  });

  post('/login', { body: loginBody }, async ({ body, address, context }) => {
    const member = await checkPassword(services, { ...body, address });
    if (!member) throw new HttpError(401, 'invalid_credentials', 'Incorrect email or password.');
    if (!member.twoFactorEnabled) return signIn(member, context);
    const twoFactorToken = oneTimeTokens.issue(member.id, 'second factor');
    return { twoFactorRequired: true, twoFactorToken } satisfies AuthResponse;
  });

  post('/2fa/verify', { body: verifyBody }, ({ body, address, context }) => {
    const tooLate = new HttpError(422, 'two_factor_expired', 'That took too long. Go back and log in again.');
    const member = oneTimeTokens.memberOf(body.twoFactorToken, 'second factor');
    if (!member) throw tooLate;
    // One token opens one session. Until that is used its answer may have got lost: then the same code opens it anew, though it is
    // spent, and so does the next one.
    const session = { id: hashToken(body.twoFactorToken), memberId: member.id };
    const opened = db.sessions.find(session);
    if (opened?.usedGeneration) throw tooLate;
    const accepted = `${body.twoFactorToken} ${body.code}`;
    if (!opened || !oneTimeTokens.memberOf(accepted, 'second factor')) {
      secondFactor.check(member, body.code, address);
      oneTimeTokens.issue(member.id, 'second factor', accepted);
    }
    db.sessions.remove(session);
    return signIn(member, context, session.id);
  });

  post('/refresh', { body: refreshTokenBody }, ({ body }) => {
    const tokens = sessions.refresh(body.refreshToken);
    if (!tokens) {
      const code = sessions.hasRunOut(body.refreshToken) ? 'session_expired' : 'unauthorized';
      throw new HttpError(401, code, 'Please sign in again.');
    }
    return { tokens } satisfies { tokens: AuthTokens };
  });

  post('/logout', { body: refreshTokenBody }, ({ body }) => {
    sessions.endByRefreshToken(body.refreshToken);
  });

  // Whoever asks has lost their session with the account, if it is gone. Nobody else knows the ids.
  post('/deleted-members', { body: v.object({ memberIds: listOf(text(100), 100) }) }, ({ body }) => ({
    deleted: body.memberIds.filter((id) => db.deletedMembers.find({ hash: hashToken(id) })),
  }));

  const sendResetMail = async (to: string) => {
    const member = db.members.find({ email: to });
    if (!member) return;
    const token = oneTimeTokens.issue(member.id, 'password reset');
    await outbox.send(resetMail(to, settings.publicUrl, token));
  };

  post('/forgot-password', { body: v.object({ email }) }, ({ body, address }) => {
    attempts.begin('reset mail', body.email, address);
    const emailSent = outbox.canSend();
    // Sent after the answer, which would otherwise come later for addresses that have an account.
    if (emailSent) {
      setImmediate(() => {
        sendResetMail(body.email).catch((error) => console.error('A reset mail was not sent', error));
      });
    }
    return { emailSent };
  });

  const ownerOfReset = (token: string) => {
    const member = oneTimeTokens.memberOf(token, 'password reset');
    if (member) return member;
    throw new HttpError(
      422,
      'invalid_reset_token',
      'This reset link is invalid or has expired — request a new one.',
    );
  };

  post('/reset-password', { body: resetBody }, async ({ body, address }) => {
    ownerOfReset(body.token); // an invented token isn't worth a hash
    const hash = await hashPassword(body.newPassword, address);
    db.transaction(() => {
      const member = ownerOfReset(body.token);
      replacePassword(services, member, hash);
      attempts.forget('log-in', member.email);
    });
  });
});
