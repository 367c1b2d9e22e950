/** Every visual constant of the app, by name. Palettes of single features stand in palitralar.ts. */
export * from "./olchamlar";
export * from "./ranglar";
export * from "./rollar";
export * from "./soyalar";
export * from "./yozuvlar";
