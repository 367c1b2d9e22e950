/** Whether there is room for the wide layout; a phone never has it. */
export const useKengEkran = (): boolean => false;
