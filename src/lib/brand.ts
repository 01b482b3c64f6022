export const BRAND_NAME = 'Quvera';
