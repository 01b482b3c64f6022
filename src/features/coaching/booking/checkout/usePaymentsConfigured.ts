import { useQuery } from '@tanstack/react-query';
import { paymentsConfigQuery } from '../../../../api/coaching/payments';

/** Whether the server takes payments; yes, as long as it hasn't said no. */
export const usePaymentsConfigured = () => {
  const { data, isLoading } = useQuery(paymentsConfigQuery());
  return { configured: data?.configured ?? true, isLoading };
};
