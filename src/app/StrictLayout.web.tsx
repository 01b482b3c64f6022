import type { StrictLayout as PhoneLayout } from './StrictLayout';

export const StrictLayout: typeof PhoneLayout = ({ children }) => <>{children}</>;
