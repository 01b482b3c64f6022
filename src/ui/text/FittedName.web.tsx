import type { FittedNameProps } from './FittedName';
import { FittedText } from './FittedText';

/** Here a single line does: it ends in "…" before its letters get too small. */
export const FittedName = (props: FittedNameProps) => <FittedText {...props} />;
