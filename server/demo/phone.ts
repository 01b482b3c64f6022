import type { SignedInResponse } from '../../src/api/account/auth';
import { areasFor } from '../areas';
import { createApi } from '../frame/api';
import type { Services } from '../frame/services';

export type Account = { fullName: string; email: string; password: string; referralCode?: string };

/** Phones that send what the app sends, so that no record comes about that a real member couldn't have. */
export const createPhones = (services: Services) => {
  const api = createApi(services, areasFor(services.settings));

  const send = async <Data>(method: string, path: string, body?: object, token?: string) => {
    const answer = await api.request(path, {
      method,
      headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
      body: body && JSON.stringify(body),
    });
    const text = await answer.text();
    if (!answer.ok) throw new Error(`${method} ${path} was refused: ${text}`);
    return (text ? JSON.parse(text) : undefined) as Data;
  };

  return {
    /** The phone stays signed in until `until`, however long that is. */
    signUp: async (account: Account, until: Date) => {
      const { user, tokens } = await send<SignedInResponse>('POST', '/auth/signup', account);
      const accessExpiresAt = new Date(until.getTime() + 1).toISOString();
      services.db.tokenPairs.update({ memberId: user.id }, { accessExpiresAt });
      return {
        memberId: user.id,
        ask: <Data = void>(method: string, path: string, body?: object) =>
          send<Data>(method, path, body, tokens.accessToken),
        signOut: () => services.sessions.endAll(user.id),
      };
    },
  };
};

export type Phones = ReturnType<typeof createPhones>;
export type Phone = Awaited<ReturnType<Phones['signUp']>>;
