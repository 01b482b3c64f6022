import type { Consent } from '../../src/api/account/consents';
import type { DataExport } from '../../src/api/account/dataExports';
import type { ProfessionalSharing } from '../../src/api/account/sharing';
import type { Sql } from './sql';

type ExportPart = { memberId: string; exportId: string; number: number; bytes: Uint8Array };

const UNNAMED_PARTS = `
  SELECT member_id, export_id, number FROM export_parts
  WHERE NOT EXISTS (SELECT 1 FROM data_exports WHERE id = export_id)`;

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
    /** Those of an export that was never finished, or that another one has replaced. */
    unnamed: sql.all<Omit<ExportPart, 'bytes'>>(UNNAMED_PARTS),
    unnamedOf: sql.all<Omit<ExportPart, 'bytes'>>(`${UNNAMED_PARTS} AND member_id = ?`),
  },
});
