import 'expo'
import './entry'
