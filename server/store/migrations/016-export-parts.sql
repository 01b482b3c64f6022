-- Archives in parts of a megabyte: to read, write or delete a whole one at once would hold up everybody.
CREATE TABLE export_parts (
  member_id TEXT NOT NULL REFERENCES members ON DELETE CASCADE,
  export_id TEXT NOT NULL,
  number INTEGER NOT NULL,
  bytes SECRET BLOB NOT NULL,
  PRIMARY KEY (member_id, export_id, number)
);
INSERT INTO export_parts (member_id, export_id, number, bytes)
SELECT member_id, id, 0, archive FROM data_exports WHERE archive IS NOT NULL;
ALTER TABLE data_exports DROP COLUMN archive;
