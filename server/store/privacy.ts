import type { Consent } from '../../src/api/account/consents';
import type { DataExport } from '../../src/api/account/dataExports';
import type { ProfessionalSharing } from '../../src/api/account/sharing';
import type { Sql } from './sql';

type ExportPart = { memberId: string; exportId: string; number: number; bytes: Uint8Array };

export const privacyTables = (sql: Sql) => ({
  profilePhotos: sql.table<{ memberId: string; imageData: string }>('profile_photos'),
  consents: sql.table<Required<Consent> & { memberId: string }>('consents'),
  sharing: sql.table<ProfessionalSharing & { memberId: string }>('sharing'),
  /** The latest one of each member. What has expired keeps its row, without its parts. */
  dataExports: sql.table<Omit<DataExport, 'status'> & { memberId: string }>('data_exports'),
  exportParts: {
    ...sql.table<ExportPart>('export_parts'),
    expired: sql.all<Omit<ExportPart, 'bytes'>>(`
      SELECT member_id, export_id, number FROM export_parts
      WHERE export_id IN (SELECT id FROM data_exports WHERE expires_at <= ?)`),
    /** Those of all exports of a member but one. */
    others: sql.all<Omit<ExportPart, 'bytes'>>(`
      SELECT member_id, export_id, number FROM export_parts WHERE member_id = ? AND export_id <> ?`),
  },
});
