declare module 'svg2ttf' {
  /** `ts` is the date written into the font. With a fixed date, the same glyphs give the same file. */
  export default function svg2ttf(
    svgFont: string,
    options: { ts: number; url: string; description: string },
  ): { buffer: Uint8Array };
}

declare module 'pathkit-wasm' {
  export interface SkPath {
    transform(...matrix: [number, number, number, number, number, number, number, number, number]): SkPath;
    stroke(options: { width: number; cap: object; join: object; miter_limit?: number }): SkPath | null;
    op(other: SkPath, operation: object): boolean;
    simplify(): boolean;
    copy(): SkPath;
    /** Each entry is a command: its number in `PathKit`, then its coordinates. */
    toCmds(): number[][];
    toSVGString(): string;
    delete(): void;
  }
  export interface PathKit {
    FromSVGString(d: string): SkPath | null;
    NewPath(): SkPath;
    MOVE_VERB: number;
    LINE_VERB: number;
    QUAD_VERB: number;
    CONIC_VERB: number;
    CUBIC_VERB: number;
    CLOSE_VERB: number;
    PathOp: { UNION: object; DIFFERENCE: object };
    StrokeCap: { ROUND: object; BUTT: object };
    StrokeJoin: { ROUND: object; MITER: object };
  }
  export default function load(options: { wasmBinary: Uint8Array }): Promise<PathKit>;
}
