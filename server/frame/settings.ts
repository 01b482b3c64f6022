import { isIP } from 'node:net';
import { resolve } from 'node:path';

const root = resolve(__dirname, '../..');

/** Everything about the server that differs from one place to the next, read from the environment once. */
export const readSettings = (env: Record<string, string | undefined>) => {
  const text = (name: string, otherwise: string) => env[name]?.trim() || otherwise;
  const number = (name: string, otherwise: number) => {
    const value = Number(text(name, String(otherwise)));
    if (!Number.isInteger(value) || value < 0) throw new Error(`${name} must be a whole number`);
    return value;
  };
  const webAddress = (name: string) => {
    const value = text(name, '').replace(/\/+$/, '');
    if (value && !/^https?:\/\/./.test(value)) throw new Error(`${name} must begin with https://`);
    return value;
  };
  const ipAddress = (name: string) => {
    const value = text(name, '');
    if (value && !isIP(value)) throw new Error(`${name} must be an IP address, such as 127.0.0.1`);
    return value;
  };
  const isOn = (name: string) => ['1', 'true', 'yes'].includes(text(name, '').toLowerCase());

  const dataFolder = resolve(root, text('DATA_FOLDER', 'data'));
  const database = text('DATABASE', resolve(dataFolder, 'quvera.db'));
  return {
    port: number('PORT', 4000),
    /** Other devices reach the server only when this is opened up, to 0.0.0.0 for example. */
    host: text('HOST', '127.0.0.1'),
    /** Where members reach the server, for links in mails and for pictures; empty until it knows its port. */
    publicUrl: webAddress('PUBLIC_URL'),
    /** Where the exercise pictures are; empty for the server's own. The app is built with the same setting. */
    exercisePicturesUrl: webAddress('QUVERA_EXERCISE_PICTURES_URL'),
    /** By the stand-in, which never runs beside a real provider's checkout: this server has no line to one. */
    takesPayments: !text('QUVERA_CHECKOUT_SCRIPT_URL', '') && text('ONLINE_PAYMENT', '1') !== '0',
    /** The address of the proxy in front of the server, the only one that is believed whom it speaks for. */
    proxy: ipAddress('PROXY'),
    database: database === ':memory:' ? database : resolve(root, database),
    /** The server's keys and outgoing mail. */
    dataFolder,
    /** Fingerprints of the certificates that sign the phone app, for which this server's links open it. */
    appCertificates: text('ANDROID_CERTIFICATES', '')
      .split(/[\s,]+/)
      .filter(Boolean),
    appFolder: resolve(root, text('APP_FOLDER', 'dist')),
    maxBodyBytes: number('MAX_BODY_BYTES', 2_000_000),
    /** From one member: ten clips, and whatever else they do. */
    maxBytesADay: number('MAX_BYTES_A_DAY', 100_000_000),
    /** Of answers to one member, for when they get lost. */
    maxAnswerBytesADay: number('MAX_ANSWER_BYTES_A_DAY', 100_000_000),
    /** Wrong passwords and codes, and reset mails, within the given minutes. */
    limits: {
      byAccount: number('LOGIN_LIMIT_BY_ACCOUNT', 10),
      byAddress: number('LOGIN_LIMIT_BY_ADDRESS', 100),
      minutes: number('LOGIN_LIMIT_MINUTES', 15),
    },
    /** Whom members can turn to with a complaint; what isn't set yet is empty. */
    grievanceOfficer: {
      name: text('GRIEVANCE_OFFICER_NAME', ''),
      designation: text('GRIEVANCE_OFFICER_DESIGNATION', ''),
      email: text('GRIEVANCE_OFFICER_EMAIL', ''),
    },
    /** Lets a signed-in member move their own time. Never on a server that others use. */
    testControls: isOn('TEST_CONTROLS') || isOn('DEVELOPMENT'),
  };
};

export type Settings = ReturnType<typeof readSettings>;
