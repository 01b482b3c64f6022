import { links } from '../../platform/links';
import { captureAcquisitionContext } from './acquisitionContext';
import { captureResetPasswordToken, parseResetPasswordToken } from './resetPasswordToken';

const capture = (link: string) =>
  Promise.allSettled([captureAcquisitionContext(link), captureResetPasswordToken(link)]);

let openingLink: Promise<void> = Promise.resolve();

const captureOpeningLink = async () => {
  const link = await links.opening();
  if (!link) return;
  await capture(link);
  if (parseResetPasswordToken(link)) links.forgetOpening();
};

/** Keeps what invitation and reset links carry for the sign-in screens, from the start of the app to its end. */
export const startLinkCapture = () => {
  openingLink = captureOpeningLink().catch(() => {});
  return links.subscribe(capture);
};

/** Settles when what the opening link carries has been stored. */
export const openingLinkCaptured = () => openingLink;
