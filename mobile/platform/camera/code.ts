/** The kinds of codes that cameras read, under the names that saved codes bear. */
export type CodeType =
  | 'aztec'
  | 'codabar'
  | 'code39'
  | 'code93'
  | 'code128'
  | 'datamatrix'
  | 'ean8'
  | 'ean13'
  | 'itf14'
  | 'pdf417'
  | 'qr'
  | 'upc_a'
  | 'upc_e';

export interface ReadCode {
  text: string;
  type: CodeType;
}

/** What a camera tells of a code. */
export const toReadCode = ({ data, type }: { data: string; type: string }): ReadCode => ({
  text: data,
  type: type as CodeType, // the camera only reads the types that were asked for
});
