/*
 * Shows CarSpecPicker for years; kind comes last, so params can't change it.
 */
import { type CarSpecParams, CarSpecPicker } from "./CarSpecPicker";

const SelectProduceYear = (car: CarSpecParams) => <CarSpecPicker {...car} kind="year" />;
export default SelectProduceYear;
