import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';

export type SharingFlags = {
  steps: boolean;
  foodLogs: boolean;
  sleepRecovery: boolean;
  workouts: boolean;
  bodyProgress: boolean;
};

/** What one professional may see of the member. */
export type ProfessionalSharing = SharingFlags & { professionalId: string; professionalFullName: string };

type Later = 'workouts' | 'bodyProgress';
type SharingAnswer = Omit<ProfessionalSharing, Later> & { [Flag in Later]?: boolean | null };

/** These two count as shared where the server leaves them out. */
export const withSharingDefaults = (sharing: SharingAnswer): ProfessionalSharing => ({
  ...sharing,
  workouts: sharing.workouts ?? true,
  bodyProgress: sharing.bodyProgress ?? true,
});

export const fetchSharing = async () =>
  (await apiClient.get<{ items: SharingAnswer[] }>('/coaching/sharing')).data.items.map(withSharingDefaults);

export const updateSharing = async (professionalId: string, changes: Partial<SharingFlags>) =>
  withSharingDefaults(
    (await apiClient.patch<SharingAnswer>(path`/coaching/professionals/${professionalId}/sharing`, changes))
      .data,
  );

export const sharingQuery = () => queryOptions({ queryKey: ['coaching', 'sharing'], queryFn: fetchSharing });
