export const xojalikYoli = (id: string): string => `/xojaliklar/${encodeURIComponent(id)}`;
