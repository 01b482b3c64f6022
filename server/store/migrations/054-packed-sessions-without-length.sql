ALTER TABLE packed_sessions DROP COLUMN byte_length;
