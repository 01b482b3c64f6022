import { links } from '../../../platform/links';
import { captureAcquisitionContext } from './acquisitionContext';
import { captureResetPasswordToken, parseResetPasswordToken } from './resetPasswordToken';

const capture = (link: string) =>
  Promise.allSettled([captureAcquisitionContext(link), captureResetPasswordToken(link)]);

const captureOpeningLink = async () => {
  const link = await links.opening();
  if (!link) return;
  // A token works once, but a browser would follow its link again at every reload.
  if (parseResetPasswordToken(link)) links.forgetOpening();
  await capture(link);
};

/** Keeps what invitation and reset links carry for the sign-in screens, from the start of the app to its end. */
export const startLinkCapture = () => {
  captureOpeningLink().catch(() => {});
  return links.subscribe(capture);
};
