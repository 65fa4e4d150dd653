/** One sheet of a spreadsheet, as CSV text. */
export interface DiarySheet {
  name: string;
  csv: string;
}

export interface SheetsAnswer {
  sheets: DiarySheet[];
}
