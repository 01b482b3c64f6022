import type { Consent } from '../../src/api/consents';
import type { DataExport } from '../../src/api/dataExports';
import type { ProfessionalSharing } from '../../src/api/sharing';
import type { Sql } from '../frame/sql';

type StoredExport = Omit<DataExport, 'status'> & {
  memberId: string;
  archive: Uint8Array<ArrayBuffer> | null;
};

export const privacyTables = (sql: Sql) => ({
  profilePhotos: sql.table<{ memberId: string; imageData: string }>('profile_photos'),
  consents: sql.table<Required<Consent> & { memberId: string }>('consents'),
  sharing: sql.table<ProfessionalSharing & { memberId: string }>('sharing'),
  dataExports: {
    ...sql.table<StoredExport>('data_exports'),
    dropExpired: sql.run('UPDATE data_exports SET archive = NULL WHERE expires_at <= ?'),
  },
});
